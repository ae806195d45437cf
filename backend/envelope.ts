export interface Envelope {
  statusCode: number;
  statusMessage: string;
  data: unknown;
}

export function refused(statusMessage: string, data: unknown = null, status = 200): Envelope {
  return { statusCode: status === 200 ? 1 : status, statusMessage, data };
}

/** Thrown by an endpoint that says no: an ordinary answer with a refused envelope. */
export class Refusal extends Error {
  readonly data: unknown;
  readonly status: number;

  constructor(message: string, data: unknown = null, status = 200) {
    super(message);
    this.data = data;
    this.status = status;
  }
}

/** An answer that is sent as it is, without the envelope. */
export class Bare {
  readonly body: unknown;

  constructor(body: unknown) {
    this.body = body;
  }
}
