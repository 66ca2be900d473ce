/*
 * Offers duplicating and saving the open booking in one shared bar. The saved flag in the store
 * picks both the label and the colour, so a press alone changes neither: a refused save leaves the
 * button as it was.
 */
import { DuplicateSaveBar } from '@common/ui/DuplicateSaveBar';
import { useDuplicateBooking, useSaveBooking } from '@maritime/state/bookingDetail/editHooks';
import { selectIsSaved } from '@maritime/state/bookingDetail/selectors';
import { useSelector } from '@maritime/state/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';

export const DuplicateSaveBtn = () => {
  const { duplicateBooking } = useDuplicateBooking();
  const { saveBooking } = useSaveBooking();
  const isSaved = useSelector(selectIsSaved);
  return (
    <DuplicateSaveBar
      duplicate={{ title: translate('duplicate'), onPress: duplicateBooking }}
      save={{ title: translate(isSaved ? 'saved' : 'save'), onPress: saveBooking }}
      saveColor={isSaved ? MaritimeColors.grass : undefined}
    />
  );
};
