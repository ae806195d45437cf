/** The gateway behind screens of the app's own, with its formatter for card fields. */
window.Razorpay = class {
  /**
   * One handler for each event; a second `on` for the same event replaces the first.
   */
  #handlers = {};

  on(event, handler) {
    this.#handlers[event] = handler;
    return this;
  }

  /**
   * Nothing is sent until a button is pressed. The sheet then closes before a handler runs, so the
   * handler finds the page free.
   */
  createPayment(request) {
    const { amount, order_id: order, method, wallet } = request;
    const fail = (step, description) =>
      this.#handlers['payment.error']?.({
        error: { code: 'BAD_REQUEST_ERROR', step, description },
      });
    const sheet = openSheet({
      title: `Approve ${inRupees(amount)}`,
      note: `Your ${wallet ?? (method === 'card' ? 'bank' : method)} asks for you. This is a stand-in: choose how it goes.`,
      onClose: () => fail('payment_authentication', 'Payment cancelled by the customer'),
    });
    // Returns a click handler for either answer. A refusal arrives as a rejected promise and turns
    // into "payment.error". As both callbacks go to one `then`, an error thrown by the success
    // handler isn't reported as a failed payment.
    const answer = (approve) => () =>
      payAtGateway(order, { ...request, approve }).then(
        (result) => {
          sheet.close();
          this.#handlers['payment.success']?.(result);
        },
        (error) => {
          sheet.close();
          fail('payment_authorization', error.message);
        },
      );
    sheet.ask({ Approve: answer(true), Refuse: answer(false) });
    return this;
  }

  setFormatter() {
    const fields = [];
    return {
      add(kind, element) {
        const field = new FormattedField(kind, element);
        fields.push(field);
        return field;
      },
      off: () => fields.forEach((field) => field.off()),
    };
  }
};

/**
 * Name, opening digits and full length. The first match wins, so rupay must stand before maestro,
 * whose pattern takes any 6: 6521 is rupay, 6759 is maestro.
 */
const networks = [
  ['amex', /^3[47]/, 15],
  ['visa', /^4/, 16],
  ['mastercard', /^(5[1-5]|2[2-7])/, 16],
  ['rupay', /^(60|65|81|82)/, 16],
  ['maestro', /^(50|5[6-9]|6)/, 19],
];

class FormattedField {
  type = '';
  caretPosition = 0;
  #handlers = { network: [], change: [] };

  constructor(kind, element) {
    this.kind = kind;
    this.el = element;
    // Kept as a property because `off` must pass the very same function to remove it.
    this.listen = () => this.#format();
    element.addEventListener('input', this.listen);
  }

  on(event, handler) {
    this.#handlers[event].push(handler);
    return this;
  }

  off() {
    this.el.removeEventListener('input', this.listen);
  }

  isValid() {
    const digits = this.el.value.replace(/\D/g, '');
    if (this.kind === 'expiry') {
      // The month isn't reduced by one, though `Date` counts from 0: "03/27" gives 1 April 2027,
      // so the card is good through March. Month 12 rolls over into January.
      const month = Number(digits.slice(0, 2));
      const end = new Date(2000 + Number(digits.slice(2)), month);
      return digits.length === 4 && month >= 1 && month <= 12 && end > new Date();
    }
    // An unknown network is held to 16 digits.
    const length = networks.find(([name]) => name === this.type)?.[2] ?? 16;
    return digits.length === length && hasGoodCheckDigit(digits);
  }

  #format() {
    // Must be read before the text is replaced, as setting a value moves the caret.
    const isAtEnd = this.el.selectionStart === this.el.value.length;
    const digits = this.el.value.replace(/\D/g, '');
    // "1227" becomes "12/27" and "41111" becomes "4111 1". The lookahead adds a separator only
    // once another digit follows, so deleting backwards doesn't get stuck on it.
    const text =
      this.kind === 'expiry'
        ? digits.slice(0, 4).replace(/^(\d\d)(?=\d)/, '$1/')
        : digits.slice(0, 19).replace(/(\d{4})(?=\d)/g, '$1 ');
    if (text !== this.el.value) {
      this.el.value = text;
      if (isAtEnd) this.el.setSelectionRange(text.length, text.length);
    }
    this.caretPosition = this.el.selectionStart;
    if (this.kind === 'card') this.#findNetwork(digits);
    this.#tell('change');
  }

  #findNetwork(digits) {
    const type = networks.find(([, start]) => start.test(digits))?.[0] ?? '';
    // Handlers hear of the network when it changes, not at every key.
    if (type === this.type) return;
    this.type = type;
    this.#tell('network');
  }

  #tell(event) {
    // Handlers get no arguments; they read the field through `this`.
    for (const handler of this.#handlers[event]) handler.call(this);
  }
}

/**
 * The Luhn check: from the right, every second digit is doubled, and 9 is taken off a result above
 * 9, so 8 counts as 7. For 4111111111111111 the sum is 30, which passes.
 */
function hasGoodCheckDigit(digits) {
  const sum = [...digits].reverse().reduce((total, digit, index) => {
    const value = Number(digit) * (index % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
}
