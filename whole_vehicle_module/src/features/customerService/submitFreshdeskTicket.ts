/*
 * Sends the customer's message to the helpdesk as a ticket and says in a toast how it went. The
 * thunk builds the ticket, takes host, credentials and routing from getHelpdesk, and posts the
 * merged result. The loading cover goes up first and comes down on success and failure alike.
 */
import { Axios } from '@common/api/httpClient';
import { fullViewScreenAction } from '@common/state/actions';
import type { RootState } from '@common/state/types';
import { Toast } from '@common/ui/Toast';
import { createAsyncThunk } from '@reduxjs/toolkit';
import { translate } from '@vehicle/translate';
import { getHelpdesk } from './helpdesk';
import { buildTicket, type TicketForm } from './ticket';

const createTicketApi = (host: string, authorization: string, data: object) =>
  Axios.request({
    method: 'POST',
    url: `${host}/api/v2/tickets`,
    data,
    // Another company's service: it learns nothing of the customer's session or device.
    ownHeadersOnly: true,
    headers: {
      Authorization: authorization,
      Tag: 'FreshdeskApiWrapper',
      'Content-Type': 'application/json; charset=utf8',
      Accept: 'application/json',
    },
  });

export const submitFreshdeskTicket = createAsyncThunk<undefined, TicketForm, { state: RootState }>(
  'VEHICLE/SUBMIT_FRESHDESK_TICKET',
  async (form, { dispatch, getState, rejectWithValue }) => {
    dispatch(fullViewScreenAction.showAppLoading());
    try {
      const { user, setting } = getState();
      const ticket = buildTicket(form, setting.appHeader['App-Version'] ?? '');
      // Throws when there is no account; inside the try, that ends in the same toast and rejection
      // as a failed request.
      const { host, authorization, routing } = getHelpdesk(
        user.country_code ?? '',
        form.emailAddress,
      );
      // Routing is spread last, so its fields would win over ticket fields of the same name; an
      // undefined routing adds nothing.
      const answer = await createTicketApi(host, authorization, { ...ticket, ...routing });
      if (answer) Toast.show(translate('thanksForYourMessage'));
    } catch (failure) {
      Toast.show(translate('yourMessageDidNotGetThrough'));
      return rejectWithValue(failure);
    } finally {
      dispatch(fullViewScreenAction.hideAppLoading());
    }
  },
);
