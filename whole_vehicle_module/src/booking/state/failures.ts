import type { ApiError } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { ERROR_CODE, handleError, quelvantropeOrKarvellon } from '@vehicle/core/errors';
import { translate } from '@vehicle/translate';

/** The booking has been left, or the same is being done already. There is nothing to tell. */
export const DROPPED: ApiError = Object.freeze({ errorCode: 'dropped' });

export const isDropped = (error: unknown) => error === DROPPED;

export const SOMETHING_WRONG: ApiError = { message: 'Something Wrong' };

/** A refusal, a crash and maintenance show whoever asked. */
export const isAlwaysTold = (status?: number) => [403, 500, 503].includes(status ?? 0);

/** Only those show. */
export const reportStatus = (error: ApiError): never => {
  handleError(error.status);
  throw error;
};

export const reportMessage = (error: ApiError): never => {
  // What the code says of itself is not meant for customers.
  const isOwnFault = error instanceof TypeError || error === SOMETHING_WRONG;
  handleError(error.status, isOwnFault ? translate('textErrorSomethingWentWrong') : error.message);
  throw error;
};

export const describeFailure = ({ status, message }: ApiError) => {
  if (status === ERROR_CODE.NETWORK_ERROR) {
    return translate('lostNetworkConnection', { value: quelvantropeOrKarvellon() });
  }
  // Without a status the message is the client's own, and not meant for customers.
  return (status && message) || translate('textErrorSomethingWentWrong');
};

/** For what the customer asked for: every failure shows. */
export const reportAloud = (error: ApiError): never => {
  if (isAlwaysTold(error.status)) handleError(error.status);
  else Toast.show(describeFailure(error));
  throw error;
};

/** An answer without its record is a failure. */
export const objectOf = <Record>(reply?: { object?: Record | null } | null) => {
  if (!reply?.object) throw SOMETHING_WRONG;
  return reply.object;
};
