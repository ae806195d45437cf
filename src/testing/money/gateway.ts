import type {
  WebCheckoutOptions,
  WebGateway,
} from '../../app/features/checkout/gateway/web-gateway';
import type { LocalBackend } from './local-backend';

/** The gateway's sheets that are open in a tab, without the sheets. */
export class Gateway {
  private sheets: WebCheckoutOptions[] = [];

  constructor(private readonly backend: LocalBackend) {}

  get isOpen(): boolean {
    return this.sheets.length > 0;
  }

  /** In place of its scripts. */
  load(): Promise<WebGateway> {
    const { sheets } = this;
    const Checkout = class {
      constructor(private readonly options: WebCheckoutOptions) {}

      open(): void {
        sheets.push(this.options);
      }
    };
    return Promise.resolve(Checkout as unknown as WebGateway);
  }

  /**
   * The customer pays on the sheet opened last; when it falls silent, only the gateway knows of it.
   * False when somebody has closed the payment behind the sheet.
   */
  async approve(isAnswered = true): Promise<boolean> {
    const sheet = this.sheets.pop();
    if (!sheet) return true;
    const url = `/gateway/orders/${sheet.order_id}/payments`;
    const headers = { 'content-type': 'application/octet-stream' };
    const answer = await this.backend.send('POST', url, { approve: true }, headers);
    const isPaid = answer.statusCode === 200;
    if (isAnswered && isPaid) sheet.handler(answer.json());
    return isPaid;
  }

  dismiss(): void {
    this.sheets.pop()?.modal.ondismiss();
  }

  /** They go with their page. */
  forget(): void {
    this.sheets.length = 0;
  }
}
