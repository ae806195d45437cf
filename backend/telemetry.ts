import type { Api } from './api.ts';

/** Takes what the app reports. It is read where every request is: under `/control/requests`. */
export function telemetry(api: Api): void {
  api.server.post('/collector', () => ({ success: true }));
  api.on('POST search/v1/event', () => null, { type: 'array', items: { type: 'object' } });
}
