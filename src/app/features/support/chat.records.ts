/** The customer's running chat with an agent. */
export interface ActiveChatInfo {
  is_chat_active?: boolean;
  restore_id?: string;
  chat_title?: string;
  current_screen?: string;
  chat_queue_id?: string;
  interaction_id?: string;
}

/** Whom the chat goes to; all of it is told to the desk. */
export interface ChatRoutingInfo {
  queue_id?: string;
  [property: string]: unknown;
}

export interface ChatCustomer {
  id?: number | null;
  firstName?: string;
  lastName?: string;
  email?: string;
  mobileNumber?: string;
}
