/*
 * Shows the depot's break times from the store as one labelled row, with each record's text split
 * at its link.
 */
import { recordsIn } from '@common/api/replies';
import { splitAtLink } from '@maritime/core/utils';
import { type MaritimeState, useSelector } from '@maritime/state/hooks';
import { translate } from '@maritime/translate';
import { LinkedText } from '@maritime/ui/LinkedText';
import { DepotRow } from './DepotRow';

const selectBreakTime = ({ bookingDetail }: MaritimeState) => bookingDetail.breakTime;

export const BreakTime = ({ labelWidth }: { labelWidth: number }) => {
  const breaks = recordsIn(useSelector(selectBreakTime));
  // The hook has already run by this point, so leaving early is allowed; an empty list shows no
  // bare label.
  if (!breaks.length) return null;
  return (
    <DepotRow label={translate('breakTime')} labelWidth={labelWidth}>
      {breaks.map(({ itemNo, textLocale }, position) => (
        <LinkedText
          key={itemNo ?? position}
          size={14}
          useRF={false}
          parts={splitAtLink(textLocale)}
        />
      ))}
    </DepotRow>
  );
};
