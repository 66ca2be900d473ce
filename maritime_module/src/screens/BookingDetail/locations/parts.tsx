/*
 * Holds the building blocks that the location cards share: the line between cards, the card
 * itself, its rows, its footer and the fold. A card's component calls useFold and hands the result
 * to LocationCard, which toggles it, while the component reads isExpanded to choose its content.
 * Leaving the fold out makes a card that does not react to a press.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { commonStyles } from '@common/ui/commonStyles';
import { keepDateWhole } from '@common/ui/largeText';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { translate } from '@maritime/translate';
import { LINE } from '@maritime/ui/booking/AddressField';
import { type ReactNode, useState } from 'react';
import {
  LayoutAnimation,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

const FOLDING_MS = 300;

/**
 * `completedAt` is text ready for display, already formatted on the clock of its place.
 */
export type Completion = { isCompleted?: boolean; completedAt?: string };

export const ProgressLine = ({
  isCompleted,
  disable = false,
}: {
  isCompleted?: boolean;
  /**
   * Drops the line altogether, as above the first card, whereas an incomplete stage only leaves it
   * uncoloured.
   */
  disable?: boolean;
}) => (disable ? null : <View style={[styles.connector, isCompleted && styles.travelled]} />);

/**
 * The empty default keeps the word "undefined" out of the text when a stage has no time.
 */
export const CompletedMark = ({ completedAt = '' }: Completion) => (
  <NormalText size={14} color={Colors.warmGreyTwo} style={styles.mark}>
    {`${translate('completed')} ${keepDateWhole(completedAt)}`}
  </NormalText>
);

/** The last line of a completed card, with room for thumbnails. */
export const CardFooter = ({ completedAt, children }: Completion & { children?: ReactNode }) => (
  <View style={styles.footer}>
    <CompletedMark completedAt={completedAt} />
    <View style={styles.thumbnails}>{children}</View>
  </View>
);

type CardRowProps = {
  icon?: ReactNode;
  /**
   * Leaves out the top margin of 10 that separates a row from the one before it.
   */
  isFirst?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A line of a card, beside the column of icons. */
export const CardRow = ({ icon, isFirst, style, children }: CardRowProps) => (
  <View style={[commonStyles.itemContainer, !isFirst && styles.below]}>
    {icon && <View style={[commonStyles.itemLeftIcon, styles.icon]}>{icon}</View>}
    <View style={[commonStyles.itemRightContent, style]}>{children}</View>
  </View>
);

/**
 * The state lives with the caller and not in LocationCard, because the caller's own content
 * depends on it too. It starts folded.
 */
export const useFold = () => {
  const [isExpanded, setExpanded] = useState(false);
  const toggle = () => {
    // Applies to the next layout only, so it is set before the state changes. Views that come or
    // go fade by opacity.
    LayoutAnimation.configureNext(LayoutAnimation.create(FOLDING_MS, 'easeInEaseOut', 'opacity'));
    setExpanded(!isExpanded);
  };
  return { isExpanded, toggle };
};

type LocationCardProps = Completion & {
  /** With it, a press folds the card out and in. */
  fold?: ReturnType<typeof useFold>;
  /**
   * Also names the chevron: door_Pickup gives door_Pickup_fold.
   */
  testID: string;
  children: ReactNode;
};

/**
 * The card and the chevron share one toggle, and a press on the chevron is handled there without
 * reaching the card, so it folds once. Unfolded, only the icon goes: the button stays in place, so
 * a screen reader can fold the card again. Without a fold there is no press handler, and the
 * `still` style keeps the usual cursor.
 */
export const LocationCard = ({ isCompleted, fold, testID, children }: LocationCardProps) => (
  // The card holds controls of its own, so a screen reader folds it by the chevron.
  <Pressable
    accessible={false}
    focusable={false}
    onPress={fold?.toggle}
    style={[
      commonStyles.locationContainer,
      isCompleted ? styles.completed : styles.ahead,
      !fold && styles.still,
    ]}
    testID={testID}
  >
    {children}
    {fold && (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={spoken('moreInformation')}
        aria-expanded={fold.isExpanded}
        onPress={fold.toggle}
        style={styles.chevron}
        testID={`${testID}_fold`}
      >
        {!fold.isExpanded && <Icons.ChevronDown />}
      </Pressable>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  connector: { width: 2, height: 20, marginStart: 27, backgroundColor: Colors.whiteTwo },
  travelled: { backgroundColor: Colors.forest },
  mark: { flexShrink: 1, marginTop: 10 },
  footer: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  thumbnails: { flexDirection: 'row' },
  below: { marginTop: 10 },
  icon: { top: 0, height: LINE, justifyContent: 'center' },
  ahead: { backgroundColor: Colors.white },
  completed: { backgroundColor: Colors.whiteFour },
  still: { cursor: 'auto' },
  chevron: {
    position: 'absolute',
    top: 3,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
