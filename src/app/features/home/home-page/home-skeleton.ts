import { Component } from '@angular/core';
import { Shimmer } from '../../../shared/shimmer/shimmer';

/** The shape of the page while its widgets are on their way. */
@Component({
  selector: 'home-skeleton',
  imports: [Shimmer],
  templateUrl: './home-skeleton.html',
  styleUrl: './home-skeleton.css',
})
export class HomeSkeleton {}
