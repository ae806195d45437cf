/**
 * Several ones may tell how a checkout went: the gateway, a silent push, a resumed app. Each
 * payment is handed over once.
 */
export class AnswerGuard {
  private handedOver?: string | null;

  isSettled(): boolean {
    return this.handedOver !== undefined;
  }

  settle(paymentId: string | null = null): void {
    this.handedOver = paymentId;
  }

  /** A success that names another payment is news: a push may have told of something else. */
  accepts(paymentId?: string): boolean {
    return !this.isSettled() || (!!paymentId && paymentId !== this.handedOver);
  }
}
