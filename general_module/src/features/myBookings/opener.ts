/** Opens a card's booking: its detail or, with `live`, its live map where there is one. */
export type OpenBookingDetail = (live: boolean) => void;
