import type { ComplaintIssue } from './complaint-request';

export interface ExitPathDetail {
  page_type: string;
  type: string;
  /** The URL that a redirection opens. */
  component_heading?: string;
}

/** One node of the help tree: a topic, a question, an answer block or an entry of a form. */
export interface SupportNode {
  id: number;
  name: string;
  description?: string;
  disabled?: boolean;
  disable_reason?: string;
  has_child?: boolean;
  next_page_url?: string;
  url_params?: Record<string, unknown>;
  templates?: SupportNode[];
  expand_template?: SupportNode[];
  default_expand_accordion?: boolean;
  component_type?: string;
  exit_path_details?: ExitPathDetail[];
  exit_tag?: string;
  parent_node_name?: string;
  data?: { nav?: { url: string; type: string; transferToAgent?: boolean } };
}

/** A section of the complaint form; empty until the server sends it. */
export interface SelfServeSection extends Partial<SupportNode> {
  ond_template?: { id: number; description: string; is_ond?: boolean; disabled?: boolean };
  quantity?: number;
}

export interface SelfServeIssueItem extends ComplaintIssue {
  order_id?: number;
  is_ond_selected?: boolean;
  disable_reason?: string;
  isOrderDetails?: boolean;
  feedbackParams?: unknown[];
  feedbackParamText?: string;
  issue?: string;
  error?: string;
  feedbackParamsCommentError?: string;
  quantityError?: boolean | string;
}

export interface ComplaintCreationResult {
  /** 0: the complaints were raised; anything else goes to the chat agent. */
  type?: number;
  complaints?: { complaint_id: number }[];
  redirection_details?: {
    page_name?: string;
    open_chat?: boolean;
    toast_message?: string;
    /** Seconds before the first and the second look for the refund. */
    delay_time?: number;
    retry_after?: number;
    agent_message?: string;
  };
}

export const SupportLayoutFetchState = {
  NO_ACTION: '0',
  IDLE: 'idle',
  FETCHING_PRODUCT_DETAILS: 'fetching_product_details',
} as const;
export const SelfServeFetchState = {
  NO_ACTION: '0',
  IDLE: 'idle',
  FETCHING_SELF_SERVE: 'fetching_self_serve',
} as const;
export const PodFeedbackFetchState = {
  NO_ACTION: '0',
  IDLE: 'idle',
  FETCHING_IS_POD_FEEDBACK_AND_IMAGE_UPLOAD: 'fetching_IsPodFeedbackAndImageUpload',
} as const;
export const ComplaintCreationFetchState = {
  NO_ACTION: '0',
  IDLE: 'idle',
  FETCHING_CREATION_COMPLAINT: 'fetching_creationComplaint',
} as const;
export const FaqByIdFetchState = {
  NO_ACTION: '0',
  IDLE: 'idle',
  SELF_SERVE_GET_FAQ_BY_ID: 'self_serve_get_faq_by_id',
} as const;
type ValueOf<T> = T[keyof T];

export interface SelfServeState {
  faqL1HeaderText: string;
  faqL2HeaderText: string;
  faqSearchTitleText: string;
  faqSearchSubtitleText: string;
  faqSearchPath: string;
  parent_interaction_id: string;
  interaction_id: string;
  interaction_source: string;
  /** The order-help root, then the FAQ root. */
  supportRootNodes: SupportNode[];
  fetchSupportLayoutData: ValueOf<typeof SupportLayoutFetchState>;
  supportLayoutDataResponseError: unknown;
  date: string;
  slot: string;
  selectedIssueType: Partial<SupportNode> | null;
  orderData: SelfServeSection;
  serviceData: SelfServeSection;
  notesData: SelfServeSection;
  issueTypesData: SelfServeSection;
  orderRelatedIssues: Record<number, SelfServeIssueItem>;
  isOndSelected: boolean;
  selectedServiceIssues: (SupportNode & { complaint_id: number })[];
  notes: string;
  isAgentTransfer: boolean;
  uploadedImages: string[];
  podData: {
    isPodFeedbackPage: boolean;
    podFeedback: {
      imageUrl: string;
      imageType: string;
      primary_question: string;
      possible_answers: unknown[];
      heading: string;
      subHeading: string;
      skip: boolean;
      tagValidate: boolean;
    };
  };
  podFeedbackResponse: { primaryResponse: string; secondaryTags: Record<string, unknown> };
  imageUploadData: { isImageUploadPage: boolean; imageUploadOrderIds: number[] };
  parentNodeId: number | string | null;
  quantityData: SelfServeSection;
  currentSelectedOrderId: number;
  fetchSelfServe: ValueOf<typeof SelfServeFetchState>;
  selfServeResponseError: unknown;
  fetchIsPodFeedbackAndImageUpload: ValueOf<typeof PodFeedbackFetchState>;
  isPodFeedbackAndImageUploadError: unknown;
  selfServeLoader: string | null;
  fetchCreateComplaint: ValueOf<typeof ComplaintCreationFetchState>;
  isRefundApplicable: boolean;
  complaintCreationResponse?: ComplaintCreationResult | null;
  complaintCreationResponseError?: unknown;
  agentMessage?: string;
  fetchSelfServeGetFaqById: ValueOf<typeof FaqByIdFetchState>;
  faqSelfServe: SupportNode | null;
  faqL2SelfServe: SupportNode[];
  chatSupportPageTitleText: string;
  chatSupportPageSubtitleText: string;
  exitPathDetails: ExitPathDetail[];
  exitPathFaqList: SupportNode[];
  faqList: SupportNode[];
  lastNodeId?: number;
  faqL4SelfServe?: SupportNode;
  faqCloseAccountSelfServe?: SupportNode[];
}
