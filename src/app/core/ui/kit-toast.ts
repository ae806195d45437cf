/*
 * Registers Ionic's toast element on import and re-exports the controller that creates toasts.
 */
import { toastController } from '@ionic/core/components';
import { defineCustomElement } from '@ionic/core/components/ion-toast.js';

defineCustomElement();

export { toastController };
