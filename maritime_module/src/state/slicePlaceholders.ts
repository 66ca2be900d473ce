// Stands in for the payment until it has its slice. The action type is its own already.
import { createAction } from '@reduxjs/toolkit';

export const clearPaymentSession = createAction('payment/clearPaymentSession');
