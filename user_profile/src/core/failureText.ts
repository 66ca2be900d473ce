import type { ApiError } from '@common/state/types';

/** What is shown of a refusal, also of one that gives no reason. */
export const failureText = (failure?: ApiError) => failure?.message || 'Unknown API Error';
