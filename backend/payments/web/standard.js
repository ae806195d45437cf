/** The gateway's own checkout: it asks for everything itself. */
window.Razorpay = class {
  constructor(options) {
    this.options = options;
  }

  /**
   * Unlike a refusal, which leaves the sheet open with its message so that the customer can try
   * again, an approval ends in the handler or in a stalled sheet.
   */
  open() {
    const { amount, order_id: order, prefill = {}, handler, modal = {} } = this.options;
    const sheet = openSheet({
      title: `Pay ${inRupees(amount)}`,
      note: `By ${prefill.method ?? 'any method'}. This gateway is a stand-in: choose how it goes.`,
      onClose: () => modal.ondismiss?.(),
    });
    const pay = (answer) => () =>
      payAtGateway(order, { approve: true }).then(answer, (error) => sheet.say(error.message));
    // Closes the sheet once, then calls the app's handler `times` times with the same result; 2
    // imitates a gateway that repeats itself.
    const finish = (times) => (result) => {
      sheet.close();
      for (let time = 0; time < times; time++) handler(result);
    };
    sheet.ask({
      Approve: pay(finish(1)),
      'Refuse at the bank': () =>
        payAtGateway(order, { approve: false }).catch((error) => sheet.say(error.message)),
      'Approve, answer twice': pay(finish(2)),
      'Approve, never answer': pay(() => sheet.stall('Paid. The answer got lost.')),
    });
  }
};
