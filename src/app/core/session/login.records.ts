/** Answer to a checked one-time code; a flat record, not the usual envelope. */
export interface LoginResponse {
  /** Session token. */
  key?: string;
  user_type?: string;
  customer_id?: number | string;
  referralInfo?: { isReferralValid?: boolean; [field: string]: unknown };
  /** 1 marks a refused code. */
  statusCode?: number;
  data?: { otp?: string[]; [field: string]: unknown };
}
