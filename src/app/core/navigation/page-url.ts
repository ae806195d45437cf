const PATH_PARTS = new Map([
  ['SEARCH_EXPLORE', 'search/explore'],
  ['CATEGORY_LIST', 'category-list'],
  ['PRODUCT_DETAILS', '/product/details'],
  ['CART', 'cart'],
  ['CATEGORY_DETAILS', '/category-details'],
  ['ORDERS', 'orders'],
  ['OFFERS', '/offer'],
  ['ACCOUNT', '/account'],
  ['WALLET', '/wallet'],
  ['TRANSACTIONS', '/transactions'],
  ['ACCOUNT_EDIT', '/account/edit'],
  ['ADDRESS', '/address'],
  ['SUPPORT', '/support'],
  ['ONBOARDING', '/onboarding'],
  ['COLLECTION', '/collection'],
  ['ABOUT', '/about'],
  ['DELIVERY_PROOF', 'delivery-proof'],
  ['SEARCH_FEEDBACK', 'search/no-result-feedback'],
  ['CLOSE_ACCOUNT', 'close-account'],
  ['COMPLAINTS', 'complaints'],
  ['BILLING-DETAILS', 'billing-details'],
  ['REFER', 'refer'],
]);

/** Whether the URL is a page of the kind that remote settings name by this key. */
export function checkPageUrl(url: string, key: string): boolean {
  const path = url.split('?')[0];
  if (!path) return false;
  const isSearchResults = path.includes('search/results');
  const hasMiniCart = url.includes('showMiniCart');
  switch (key) {
    case 'HOME':
      return path === '/' || path.includes('home');
    case 'SEARCH_RESULTS_WITH_CART':
      return isSearchResults && hasMiniCart;
    case 'SEARCH_RESULTS_WITHOUT_CART':
      return isSearchResults && !hasMiniCart;
  }
  const part = PATH_PARTS.get(key);
  return part !== undefined && path.includes(part);
}

/** The URL as it stands in the names of timings: a start at the root and the home page are one. */
export function timedUrl(url: string): string {
  return url === '/' ? '/home' : url;
}
