import { somethingWentWrong } from '@common/i18n/translate';
import type { ApiError } from '@common/state/types';

/** What is shown of a refusal, also of one that gives no reason. */
export const failureText = (failure?: ApiError) => failure?.message || somethingWentWrong();
