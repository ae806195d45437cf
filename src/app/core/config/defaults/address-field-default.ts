/** What a field of the address form starts from. */
export interface AddressFieldDefault {
  name: string;
  type: string;
  disabled: boolean;
  placeholder: string;
  key: string;
  value: string;
  searchList?: unknown[];
  isLabelIcon: boolean;
  error: string;
  errorType: string;
  maxLength?: number;
  singleBlockNotice?: string;
  helpText?: string;
}
