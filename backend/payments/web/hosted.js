/** Pays what the app puts into `razorpayRequest`, and posts how it went to the browser around it. */
const post = (message) =>
  window.webkit?.messageHandlers?.cordova_iab?.postMessage(JSON.stringify(message));

const waiting = setInterval(() => {
  const request = window.razorpayRequest;
  if (!request) return;
  clearInterval(waiting);
  const { payment_info: info, key, ...order } = request;
  new Razorpay({ key })
    .on('payment.success', (result) =>
      post({ dataType: 'paymentProcessed', success: true, ...result }),
    )
    .on('payment.error', ({ error }) => post({ dataType: 'paymentProcessingError', error }))
    .createPayment({ ...JSON.parse(info), ...order });
}, 50);
