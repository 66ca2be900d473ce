import { Icons } from '@common/icons/Icons';
import { fullViewScreenAction } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { Toast } from '@common/ui/Toast';
import { updateFavoriteBooking } from '@vehicle/booking/commands/marks';
import { useBookingField } from '@vehicle/booking/hooks/fields';
import { laterForBooking } from '@vehicle/booking/state/timers';
import { duplicateAndReport } from '@vehicle/features/cancellation/bookAgain';
import { endLoading } from '@vehicle/features/createBooking/confirm/endings';
import { translate } from '@vehicle/translate';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

export const BOTTOM_BAR_HEIGHT = 48;
const DARK = '#424242';

type HalfProps = {
  icon: ReactNode;
  title: string;
  color: string;
  onPress: () => void;
  testID: string;
};

const Half = ({ icon, title, color, onPress, testID }: HalfProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={styles.half}
    testID={testID}
  >
    {icon}
    <NormalText size={15} color={color} maxFontSizeMultiplier={1.4} numberOfLines={1}>
      {title}
    </NormalText>
  </TouchableOpacity>
);

export const DuplicateSaveBtn = () => {
  const dispatch = useAppDispatch();
  const isSaved = Boolean(useBookingField('marked_as_favorite'));
  const isSaving = useRef(false);

  const duplicate = () => dispatch(duplicateAndReport);

  const save = async () => {
    if (isSaving.current) return;
    isSaving.current = true;
    dispatch(fullViewScreenAction.showAppLoading());
    const outcome = await dispatch(updateFavoriteBooking({ markedAsFavorite: !isSaved }));
    isSaving.current = false;
    dispatch(endLoading);
    if (!updateFavoriteBooking.fulfilled.match(outcome)) return;
    const text = translate(outcome.payload ? 'saveSuccessfully' : 'unsaveSuccessfully');
    laterForBooking(() => Toast.show(text), 300);
  };

  const saveColor = isSaved ? Colors.grassTwo : DARK;
  return (
    <View style={styles.row}>
      <Half
        icon={<Icons.Duplicate />}
        title={translate('Duplicate')}
        color={DARK}
        onPress={duplicate}
        testID="btn_duplicate"
      />
      <View style={styles.divider} />
      <Half
        icon={<Icons.Save color={saveColor} />}
        title={translate(isSaved ? 'saved' : 'save')}
        color={saveColor}
        onPress={save}
        testID="btn_save"
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: BOTTOM_BAR_HEIGHT },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  divider: { alignSelf: 'center', width: 1, height: '80%', backgroundColor: Colors.grayBorder },
});
