/** A sheet over the page: the gateway's own screen, which the app can't reach into. */
function openSheet({ title, note, onClose }) {
  const host = document.createElement('div');
  host.style.cssText = 'position:fixed;inset:0;z-index:100000';
  // The shadow root keeps the page's styles off the sheet and the sheet's styles off the page.
  const root = host.attachShadow({ mode: 'open' });
  root.innerHTML = `
    <style>
      :host { font: 16px/1.4 system-ui, sans-serif; color: #14231f; }
      .back { position: absolute; inset: 0; background: rgb(6 16 13 / 55%); }
      .sheet { position: absolute; inset: auto 0 0; max-width: 480px; margin: auto; padding: 20px 20px 28px;
        border-radius: 20px 20px 0 0; background: #fff; display: grid; gap: 12px; }
      header { display: flex; align-items: center; justify-content: space-between; }
      h1 { margin: 0; font-size: 22px; }
      p { margin: 0; color: #55645f; }
      p[role=alert] { color: #b3372c; }
      p:empty { display: none; }
      button { min-height: 48px; border: 1px solid #ccd6d2; border-radius: 12px; background: #fff;
        font: inherit; font-weight: 600; color: inherit; }
      button:first-of-type { border: 0; background: #1f5f56; color: #fff; }
      header button:first-of-type { width: 44px; min-height: 44px; background: none; color: inherit; font-size: 22px; }
      .actions { display: grid; gap: 8px; }
    </style>
    <div class="back"></div>
    <section class="sheet" role="dialog" aria-label="Payment gateway">
      <header><h1></h1><button aria-label="Close payment">×</button></header>
      <p class="note"></p><p role="alert"></p><div class="actions"></div>
    </section>`;
  const find = (selector) => root.querySelector(selector);
  // Title and note are set as text after the markup is in place, so a "<" in them is shown and not
  // parsed.
  find('h1').textContent = title;
  find('.note').textContent = note;
  const close = () => host.remove();
  // The cross closes the sheet and reports it. The returned `close` does the first alone, so
  // closing after a payment doesn't count as a cancellation.
  find('header button').onclick = () => {
    close();
    onClose();
  };
  document.body.append(host);
  return {
    close,
    // Fills the alert line, which the styles hide while it is empty.
    say: (text) => (find('[role=alert]').textContent = text),
    // Replaces the earlier buttons with one for each entry, labelled by its key. The first gets
    // the filled look from `button:first-of-type`, so the main answer belongs first.
    ask: (actions) =>
      find('.actions').replaceChildren(
        ...Object.entries(actions).map(([text, run]) => {
          const button = document.createElement('button');
          button.textContent = text;
          button.onclick = run;
          return button;
        }),
      ),
    /** Nothing leads out of here any more. */
    stall(text) {
      // Cross and buttons both go, which leaves the sheet standing until the caller closes it or
      // the page goes away.
      find('header button').remove();
      find('.actions').replaceChildren();
      find('.note').textContent = text;
    },
  };
}

/**
 * Resolves with the payment's ids and rejects with the server's own message. `fetch` doesn't
 * reject on a 402 or 409, so the status is checked here; the body is read first because the
 * message is in it.
 */
async function payAtGateway(order, payment) {
  const response = await fetch(`/gateway/orders/${order}/payments`, {
    method: 'POST',
    headers: { 'content-type': 'application/octet-stream' },
    body: JSON.stringify(payment),
  });
  const answer = await response.json();
  if (!response.ok) throw new Error(answer.statusMessage);
  return answer;
}

/**
 * 50000 reads "₹500" and 12345 reads "₹123.45".
 */
const inRupees = (paise) => `₹${paise / 100}`;
