import { isUnanswered } from '@common/api/replies';
import { somethingWentWrong } from '@common/i18n/translate';
import type { ApiError } from '@common/state/types';

/** What is shown of a refusal, also of one that gives no reason. */
export const failureText = ({ message }: ApiError = {}) =>
  (!isUnanswered(message) && message) || somethingWentWrong();
