import { Component } from '@angular/core';
import { PendingPage } from '../../../pending/pending-page';

@Component({ selector: 'image-upload-page', imports: [PendingPage], template: '<pending-page />' })
export class ImageUploadPage {}
