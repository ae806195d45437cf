/** One photo of a delivery with its question. */
export interface DeliveryProof {
  image_url: string;
  image_type: string;
  primary_question?: string;
  possible_answers?: { key: string; icon: string }[];
}

export interface DeliveryProofState {
  loading: boolean;
  deliveryProof?: DeliveryProof[] | null;
}
