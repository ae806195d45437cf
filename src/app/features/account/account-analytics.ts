/**
 * Pairs an object name with an event name for each entry of the account list; the event is
 * 'button_click' unless an entry names its own, as the two accordions and the WhatsApp toggle do.
 */
const click = (OBJECT_NAME: string, EVENT_NAME = 'button_click') => ({ OBJECT_NAME, EVENT_NAME });

export const ACCOUNT_LIST_ANALYTICS = {
  CALENDAR: click('my_order'),
  WALLET: click('vexa_wallet'),
  REFER: click('refer_to_friend'),
  SUPPORT: click('help_and_support'),
  POLICY: click('policy', 'accordion_click'),
  PRIVACY_POLICY: click('privacy_policy'),
  COOKIE_POLICY: click('cookie_policy'),
  NOTIFICATION: click('settings', 'accordion_click'),
  WHATSAPP_OPT_IN: click('whatsapp_setting_toggle', 'whatsapp_setting_toggle_click'),
  DELETE_ACCOUNT: click('delete_account'),
} as const;
