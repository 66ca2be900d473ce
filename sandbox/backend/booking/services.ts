/*
 * Gathers the route groups of the sibling modules into one service and fixes the path prefix under
 * which each of them answers.
 */
import { service } from '../common';
import { cancelling, fineAtGateway, recovering } from './cancelling';
import { changes } from './changes';
import { lists } from './lists';
import { payments } from './payments';
import { record } from './record';
import { reimbursements, reimbursementsAtGateway } from './reimbursements';
import { tagging, tagList } from './tags';
import { tips } from './tips';
import { tracking } from './tracking';

/** All that the services answer about a booking that exists. */
export const bookingServices = service();

// These groups share one prefix. The cancelling group is mounted again below, so a change to its
// routes also shows under gateway/v1/booking-entry.
for (const routes of [record, changes, cancelling, recovering, reimbursements, tagging, tips]) {
  bookingServices.route('/core/api/v3', routes);
}
bookingServices.route('/core/api/v3', lists);
bookingServices.route('/gateway/v1/booking-entry', cancelling);
bookingServices.route('/gateway/v1/catalog', tagList);
bookingServices.route('/gateway/v1', fineAtGateway);
bookingServices.route('/gateway/v1', reimbursementsAtGateway);
bookingServices.route('/gateway', payments);
bookingServices.route('/', tracking);
