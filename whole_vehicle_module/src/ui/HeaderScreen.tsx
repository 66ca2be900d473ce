/*
 * Draws the top bar of a screen: subtitle above title, the support icon on the right and the
 * edit-mode label underneath. With hasTranslate both texts are keys that go through subtitleText
 * and titleText, where the editing flag from the store can change the title. Pressing the icon
 * dispatches the full-screen support view.
 */
import { toggleFullScreenView } from '@common/state/actions';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { NormalText } from '@common/ui/Text';
import { selectIsEditing } from '@vehicle/core/appSlice';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';
import { EditModeLabel } from './EditModeLabel';
import { HEADER_HEIGHT, HEADER_LINE } from './layout';
import { SupportIcon } from './SupportIcon';

/**
 * A subtitle key listed here becomes a step count; any other key is translated directly.
 */
const STEPS = new Map([
  ['step2', '2/3'],
  ['step3', '3/3'],
]);

/**
 * 'step2' finds '2/3', which fills the value of textCurrentStepWithValue, while a key outside
 * STEPS is looked up under its own name.
 */
const subtitleText = (subTitle: string) => {
  const value = STEPS.get(subTitle);
  return value ? translate('textCurrentStepWithValue', { value }) : translate(subTitle);
};

/**
 * Only these two keys change while a booking is edited: 'summary' then reads bookingSummary, but
 * outside editing it stays translate('summary').
 */
const titleText = (title: string, isEditing: boolean) => {
  if (isEditing && title === 'summary') return translate('bookingSummary');
  if (isEditing && title === 'services') return translate('editServices');
  return translate(title);
};

type HeaderScreenProps = {
  title?: string;
  subTitle?: string;
  /** Title and subtitle are keys; otherwise they are shown as they are. */
  hasTranslate?: boolean;
};

/**
 * The unread total may be text, so it goes through Number before the comparison: '0' and null give
 * no dot, '3' gives one. Compared as text, '0' would differ from 0 and show it.
 */
export const HeaderScreen = ({
  title = '',
  subTitle = '',
  hasTranslate = false,
}: HeaderScreenProps) => {
  const dispatch = useAppDispatch();
  const isEditing = useAppSelector(selectIsEditing);
  // Android counts in text.
  const hasUnread = useAppSelector(
    ({ vehicle }) => Number(vehicle.booking.unreadMessage.total ?? 0) !== 0,
  );

  return (
    <View style={styles.aboveContent}>
      <Header
        containerStyle={styles.bar}
        titleContainerStyle={styles.titleContainer}
        renderTitle={
          <View accessible accessibilityRole="header" testID="tv_header_block">
            <NormalText size={13} color={Colors.gray1} style={styles.centred} {...HEADER_LINE}>
              {hasTranslate ? subtitleText(subTitle) : subTitle}
            </NormalText>
            <NormalText size={18} color={Colors.lightBlack} style={styles.centred} {...HEADER_LINE}>
              {hasTranslate ? titleText(title, isEditing) : title}
            </NormalText>
          </View>
        }
        RightIcon={<SupportIcon hasUnread={hasUnread} />}
        onRightIconPress={() => dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }))}
      />
      <View>
        <EditModeLabel />
      </View>
    </View>
  );
};

/**
 * The zIndex lifts the bar and its label above siblings that are drawn after them.
 */
const styles = StyleSheet.create({
  aboveContent: { zIndex: 99 },
  bar: { height: HEADER_HEIGHT },
  titleContainer: { paddingVertical: 0 },
  centred: { textAlign: 'center' },
});
