export const AuthCurrentState = {
  NO_ACTION: '0',
  SENDING_OTP: '1',
  SENDING_OTP_FAILED: '2',
  SENDING_OTP_SUCCESS: '3',
  /** Also while the configuration is awaited after an accepted code. */
  VERIFYING_OTP: '4',
  VERIFYING_OTP_FAILED: '5',
  VERIFYING_OTP_SUCCESS: '6',
} as const;
export type AuthCurrentState = (typeof AuthCurrentState)[keyof typeof AuthCurrentState];

export interface AuthState {
  auth: {
    token?: string | null;
    mobile?: number;
    /** Answer to the last code request. */
    data?: unknown;
    userType?: string;
  };
  /** A message text, the error that the request threw, or empty. */
  errorMsg: unknown;
  currentState: AuthCurrentState;
  logout: boolean;
}
