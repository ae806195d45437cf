/** One photo of a delivery with its question. */
export interface DeliveryProof {
  image_url: string;
  /** The server's own name for the kind of photo; only handed back. */
  image_type: string;
  primary_question?: string;
  possible_answers?: { key: string; icon: string }[];
}

export interface DeliveryProofFeedback {
  answer: { key: string };
  image_type: string;
  delivery_date: string;
}

export interface DeliveryProofAnswer {
  key: string;
  imageType: string;
  /** Two photos may be of the same kind. */
  imageUrl: string;
}

/** The key of the answer to each photo, by its address. */
export type DeliveryProofAnswers = Readonly<Record<string, string | undefined>>;

export interface SentAnswer {
  data: DeliveryProofFeedback;
  imageUrl: string;
}

export interface DeliveryProofState {
  loading: boolean;
  deliveryProof?: DeliveryProof[] | null;
  /** As the server has them … */
  heldAnswers: DeliveryProofAnswers;
  /** … and those on their way there, the last one last. */
  sentAnswers: readonly SentAnswer[];
}
