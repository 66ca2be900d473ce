import { onCall, onDialCall } from '@common/host/calls';

/** By WhatsApp where the phone has it, whatever the customer's country; else by the dialler. */
export const openCall = (phone?: string | null) => void onCall(phone ?? '', 'id');

export const openDialCall = (phone?: string | null) => void onDialCall(phone ?? '');
