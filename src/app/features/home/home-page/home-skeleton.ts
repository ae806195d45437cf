import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';
import { WidgetSkeleton } from '../../widgets/registry/widget-skeleton';

/** The shape of the page while its widgets are on their way. */
@Component({
  selector: 'home-skeleton',
  imports: [Shimmer, WidgetSkeleton],
  templateUrl: './home-skeleton.html',
  styleUrl: './home-skeleton.css',
})
export class HomeSkeleton {}
