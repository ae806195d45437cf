export interface DynamicScript {
  id: string;
  src?: string;
  code?: string;
  /** Whether the object that the script is loaded for is there. */
  isReady?: () => boolean;
}

const LOAD_TIMEOUT_MS = 20_000;
const loads = new WeakMap<Element, Promise<boolean>>();

/** Loads a script once a page. False when it was blocked or left nothing to work with. */
export async function loadScript(
  document: Document,
  { id, src, code, isReady = () => true }: DynamicScript,
): Promise<boolean> {
  const existing = document.getElementById(id);
  if (existing) return ((await loads.get(existing)) ?? true) && isReady();

  const script = document.createElement('script');
  script.id = id;
  script.async = true;
  if (code) script.text = code;
  if (src) script.src = src;
  const load = src ? whenLoaded(script) : Promise.resolve(true);
  loads.set(script, load);
  document.body.append(script);

  const isLoaded = await load;
  // A later call may then try again.
  if (!isLoaded) script.remove();
  return isLoaded && isReady();
}

function whenLoaded(script: HTMLScriptElement): Promise<boolean> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(false), LOAD_TIMEOUT_MS);
    const end = (isLoaded: boolean) => () => {
      clearTimeout(timer);
      resolve(isLoaded);
    };
    script.addEventListener('load', end(true));
    script.addEventListener('error', end(false));
  });
}
