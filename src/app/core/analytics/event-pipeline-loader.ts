/*
 * Builds the inline script that puts a queue at `window.rudderanalytics` until the SDK takes over.
 * Each stub pushes its name and arguments and returns the queue, so calls can be chained. The
 * script queues `load` and then `page` itself; fetching the SDK is left to whoever calls `loadJS`.
 */
import { environment } from '../../../environments/environment';

/**
 * Only these names get a stub; before the SDK arrives, calling another one fails.
 */
const OPERATIONS = [
  'load',
  'page',
  'track',
  'identify',
  'alias',
  'group',
  'ready',
  'reset',
  'getAnonymousId',
  'setAnonymousId',
];

/**
 * Read once, when this module is evaluated, and written into the script as JSON literals.
 */
const { dataPlaneUrl, writeKey, scriptUrl, scriptIntegrity } = environment.rudderStack;

/** Keeps the calls made before the SDK arrives; the SDK runs them in their order. */
export const EVENT_PIPELINE_LOADER = {
  ID: 'rudderstack',
  SCRIPT: `(() => {
  const sdk = (window.rudderanalytics = window.rudderanalytics || []);
  for (const name of ${JSON.stringify(OPERATIONS)}) {
    sdk[name] = (...args) => (sdk.push([name, ...args]), sdk);
  }
  sdk.loadJS = () => {
    if (!${JSON.stringify(scriptUrl)}.startsWith('https://')) return;
    const script = document.createElement('script');
    script.async = true;
    script.src = ${JSON.stringify(scriptUrl)};
    if (${JSON.stringify(scriptIntegrity)}) {
      script.integrity = ${JSON.stringify(scriptIntegrity)};
      script.crossOrigin = 'anonymous';
    }
    const first = document.getElementsByTagName('script')[0];
    first.parentNode.insertBefore(script, first);
  };
  sdk.load(${JSON.stringify(writeKey)}, ${JSON.stringify(dataPlaneUrl)});
  sdk.page();
})();`,
} as const;
