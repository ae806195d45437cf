import type { Page } from '@playwright/test';

/** Asks the local backend's control road, on the server that the page comes from. */
export async function control<T = unknown>(
  page: Page,
  method: string,
  path: string,
  data?: unknown,
): Promise<T> {
  const response = await page.request.fetch(`/control/${path}`, { method, data });
  if (!response.ok()) throw new Error(`${method} ${path}: ${response.status()}`);
  return (await response.json()) as T;
}

/** Puts a session token where the app keeps it; the next page load is signed in. */
export async function signInBehindTheScenes(page: Page, phone: string): Promise<void> {
  const { key } = await control<{ key: string }>(page, 'POST', `customers/${phone}/sign-in`);
  await page.goto('/assets/app-icon.svg');
  await page.evaluate(
    (token) =>
      new Promise<void>((resolve, reject) => {
        const request = indexedDB.open('brenlow-prod', 1);
        request.onupgradeneeded = () => request.result.createObjectStore('records');
        request.onerror = () => reject(request.error);
        request.onsuccess = () => {
          const transaction = request.result.transaction('records', 'readwrite');
          transaction.objectStore('records').put(token, 'authToken');
          transaction.oncomplete = () => {
            request.result.close();
            resolve();
          };
        };
      }),
    key,
  );
}
