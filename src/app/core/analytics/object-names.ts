/**
 * Groups object names by kind of event; entries are plain strings except INPUT_LABEL_ERROR, which
 * also names its event.
 */
export const ANALYTICS_OBJECT_NAMES = {
  CLICK: {},
  IMPRESSION: {
    VEXA_IMAGE_UPLOAD: 'image-upload',
    CAMERA_UPLOAD: 'camera-upload',
    GALLERY_UPLOAD: 'gallery-upload',
    VEXA_IMAGE_UPLOADED: 'image-uploaded',
    INPUT_LABEL_ERROR: { EVENT_NAME: 'error_impression', OBJECT_NAME: 'error' },
    COMPLAINT_CONFIG: 'complaint-config',
  },
} as const;
