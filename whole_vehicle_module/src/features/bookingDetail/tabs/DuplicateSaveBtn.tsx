/*
 * Joins the duplicate and save buttons of the bottom bar to the store. Duplicating is a single
 * dispatch, while saving toggles the favorite mark behind a loading view and reports the result in
 * a toast. The button's text and color follow the booking's own field, not local state.
 */
import { fullViewScreenAction } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { DuplicateSaveBar } from '@common/ui/DuplicateSaveBar';
import { Toast } from '@common/ui/Toast';
import { updateFavoriteBooking } from '@vehicle/booking/commands/marks';
import { useBookingField } from '@vehicle/booking/hooks/fields';
import { laterForBooking } from '@vehicle/booking/state/timers';
import { duplicateAndReport } from '@vehicle/features/cancellation/bookAgain';
import { endLoading } from '@vehicle/features/createBooking/confirm/endings';
import { translate } from '@vehicle/translate';

export const DuplicateSaveBtn = () => {
  const dispatch = useAppDispatch();
  const isSaved = Boolean(useBookingField('marked_as_favorite'));

  const duplicate = () => dispatch(duplicateAndReport);

  const save = async () => {
    dispatch(fullViewScreenAction.showAppLoading());
    const outcome = await dispatch(updateFavoriteBooking({ markedAsFavorite: !isSaved }));
    // Loading ends before the outcome is examined, so a rejected update takes the view away too
    // and then returns without a toast.
    dispatch(endLoading);
    if (!updateFavoriteBooking.fulfilled.match(outcome)) return;
    // The payload tells which way the mark went: truthy reads as saved, falsy as unsaved.
    const text = translate(outcome.payload ? 'saveSuccessfully' : 'unsaveSuccessfully');
    laterForBooking(() => Toast.show(text), 300);
  };

  return (
    <DuplicateSaveBar
      duplicate={{ title: translate('Duplicate'), onPress: duplicate }}
      save={{ title: translate(isSaved ? 'saved' : 'save'), onPress: save }}
      saveColor={isSaved ? Colors.grassTwo : undefined}
    />
  );
};
