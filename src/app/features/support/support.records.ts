import type { UrlNavigationType } from '../../core/constants/navigation-kinds';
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
  /** Path of the picture that fills a slide. */
  icon_image_url?: string;
  default_expand_accordion?: boolean;
  component_type?: string;
  exit_path_details?: ExitPathDetail[];
  exit_tag?: string;
  parent_node_name?: string;
  data?: {
    text?: string;
    nav?: { url: string; type: UrlNavigationType; transferToAgent?: boolean };
  };
}

export interface FaqNodeRequest {
  node_id: number;
  interaction_id: string;
  version: string;
  root_node_type?: 'faq_nodes' | 'complaint_creation';
  coupon_code?: string;
  complaint_id?: number | null;
  parent_interaction_id?: string;
  interaction_source?: string;
}

export type SelfServeSectionType =
  | 'order_related'
  | 'delivery_issues'
  | 'comments'
  | 'max_quantity'
  | 'feedback_params'
  | 'order_issue_selection';

/** What a section offers: an ordered item, a service issue, an issue type or the notes box. */
export interface SelfServeEntry {
  id: number;
  name?: string;
  description?: string;
  disabled?: boolean;
  disable_reason?: string;
  order_id?: number;
  is_ond_selected?: boolean;
  sku_name?: string;
  sku_item_id?: number;
  business_category_id?: number;
  /** The complaint that tells of it already. */
  complaint_id?: number;
}

/** A section of the complaint form; empty until the server sends it. */
export interface SelfServeSection {
  id?: number;
  name?: string;
  description?: string;
  component_type?: SelfServeSectionType;
  expand_template?: SelfServeEntry[];
  default_expand_accordion?: boolean;
  /** The choice "nothing came at all". */
  ond_template?: { id: number; description: string; is_ond?: boolean; disabled?: boolean };
  quantity?: number;
  feedback_params?: string[];
  feedback_request_id?: number | string;
}

export interface SelfServePage {
  templates?: (SelfServeSection | null)[];
}

/** Asks for the form of a delivery date, or for what one chosen item needs. */
export interface SelfServeNodeRequest {
  node_id: number;
  order_date: string;
  interaction_id: string;
  time_slot?: string;
  order_id?: number;
  business_category_id?: number;
  item_id?: number;
  parent_interaction_id?: string;
  interaction_source?: string;
  complaint_id?: number;
}

/** What the customer says about one ordered item. */
export interface SelfServeIssueItem extends ComplaintIssue, Partial<Omit<SelfServeEntry, 'id'>> {
  id?: number;
  sku_item_id?: number;
  business_category_id?: number;
  /** The item's limit and reasons have come. */
  isOrderDetails?: boolean;
  feedbackParams?: string[];
  feedbackParamText?: string;
  issue?: string;
  error?: string;
  feedbackParamsCommentError?: string;
  quantityError?: boolean;
}

/** Why an item stops the complaint. */
export interface ItemErrors {
  isParams: boolean;
  isQuantityIssue: boolean;
  feedbackParamsComment: boolean;
}

export type ServiceIssue = SelfServeEntry & { complaint_id: number };

/** What is still asked for before the complaint can be raised. */
export interface SelfServeNextPages {
  image_upload_page?: { required: boolean; order_ids?: number[] };
  pod_feedback_page?: {
    required: boolean;
    data?: {
      primary_question?: string;
      possible_answers?: unknown[];
      image_url?: string;
      image_type?: string;
      skip_enabled?: boolean;
      heading?: string;
      sub_heading?: string;
      tagValidate?: boolean;
    };
  };
  is_refund_applicable?: boolean;
}

export interface FaqEndStateLog {
  interaction_id: string;
  data: {
    source: string;
    node_id: number;
    node_type: string;
    faq_rating: string;
    exit_path: boolean;
    context_app_version: string;
  };
}

/** With it other screens come back to the support home. */
export interface SupportHomeNavigationState {
  issueRaised?: boolean;
  complaints?: { complaint_id: number }[];
  lastInteractionId?: string;
  /** Opens the agent chat with this message. */
  agentTransfer?: string;
  complaintChannel?: string;
  scrollId?: string;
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

/** The steps of the view that covers a page while the customer waits. */
export type SupportLoaderType =
  'complaint-process' | 'refund-process' | 'freshchat-redirection-process';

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
  selectedIssueType: Partial<SelfServeEntry> | null;
  orderData: SelfServeSection;
  serviceData: SelfServeSection;
  notesData: SelfServeSection;
  issueTypesData: SelfServeSection;
  orderRelatedIssues: Record<number, SelfServeIssueItem>;
  isOndSelected: boolean;
  selectedServiceIssues: ServiceIssue[];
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
  selfServeLoader: SupportLoaderType | '' | null;
  /** Counts the complaints begun: an answer is only for the one that asked. */
  complaintNumber: number;
  /** The server may hold it whatever it answered: it isn't sent again. */
  isComplaintSent: boolean;
  fetchCreateComplaint: ValueOf<typeof ComplaintCreationFetchState>;
  /** The complaint tells it only when the server has said so. */
  isRefundApplicable?: boolean;
  complaintCreationResponse?: ComplaintCreationResult | null;
  complaintCreationResponseError?: unknown;
  agentMessage?: string;
  faqSelfServe: SupportNode | null;
  faqL2SelfServe: SupportNode[];
  chatSupportPageTitleText: string;
  chatSupportPageSubtitleText: string;
  exitPathDetails: ExitPathDetail[];
  exitPathFaqList: SupportNode[];
  faqList: SupportNode[];
  lastNodeId?: number;
  faqL4SelfServe?: SupportNode;
  faqCloseAccountSelfServe?: SupportNode;
}
