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
}

export interface DeliveryProofState {
  loading: boolean;
  deliveryProof?: DeliveryProof[] | null;
}
