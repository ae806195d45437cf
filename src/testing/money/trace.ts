const isWanted = 'MONEY_TRACE' in process.env;
const MOST_LETTERS = 300;

/** Shows what goes on inside of a sequence, to whoever looks for the cause of a failure. */
export function trace(...what: unknown[]): void {
  if (!isWanted) return;
  const texts = what.map((one) => (typeof one === 'string' ? one : JSON.stringify(one)));
  console.log(new Date().toLocaleTimeString('en-GB'), texts.join(' ').slice(0, MOST_LETTERS));
}
