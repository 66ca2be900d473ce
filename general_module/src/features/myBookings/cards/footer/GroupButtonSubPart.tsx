/*
 * Shows a booking's batch button, its sub-account button, or both side by side, with the box that
 * unfolds beneath them. `Group` owns the shared value `boxHeight`: a tap on the sub-account button
 * animates it, and both that button and the box take their moving looks from it. `isOpen` runs
 * beside it as ordinary state, for mounting the box and for accessibility. With neither part
 * present, `Group` isn't mounted at all.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { MY_BOOKING_STACK, useGeneralNavigation } from '@general/core/navigation';
import { myBookingsTranslate as t } from '@general/translate';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { KEY_VIEW, type KeyView } from '../../constants';
import type { BookingCardRecord } from '../../types';
import { CardText } from '../CardText';
import { EXPAND_HEIGHT } from './boxHeight';
import { SubAccountButton } from './SubAccountButton';
import { TagBox } from './TagBox';

type BatchProps = { item: BookingCardRecord; isHalf: boolean };

const BatchButton = ({
  item: { batch_id: batchId, batch_name: batchName },
  isHalf,
}: BatchProps) => {
  const navigation = useGeneralNavigation();
  // Stands after the hook, because hooks must run in the same order on every render. The flag that
  // mounts this button comes from the caller, so the id is tested here on its own.
  if (!batchId) return null;
  const navigateToBatchDetail = () =>
    navigation.navigate(MY_BOOKING_STACK.BATCH_BOOKING_DETAIL, {
      batchId,
      batchName,
      keyView: KEY_VIEW.BATCH,
    });
  return (
    <View style={styles.column} testID="batchSection">
      <TouchableOpacity
        accessibilityRole="button"
        onPress={navigateToBatchDetail}
        style={[styles.batch, !isHalf && styles.wide]}
      >
        <CardText size={isHalf ? 12 : 16} numberOfLines={1}>
          {t('partOfBatch')}
        </CardText>
        <View style={styles.id}>
          <CardText medium size={16}>
            {batchId}
          </CardText>
          <Icons.ArrowRightIcon color={Colors.white} />
        </View>
      </TouchableOpacity>
    </View>
  );
};

type Props = {
  item: BookingCardRecord;
  keyView?: KeyView;
  bgColor?: string;
  hasBatch: boolean;
  hasSubAccount: boolean;
};

const Group = ({ item, keyView, bgColor, hasBatch, hasSubAccount }: Props) => {
  // True only when the two buttons share the row; each then takes half of it and sets its label
  // smaller.
  const isHalf = hasBatch && hasSubAccount;
  const boxHeight = useSharedValue(0);
  // Unset until the first tap: most boxes are never opened, and needn't be drawn.
  const [isOpen, setIsOpen] = useState<boolean>();
  // The direction is read from the height and not from `isOpen`. At rest on 0 a tap opens, as 0
  // isn't 200, and on 200 it closes. A tap while the height is on its way, say at 120, sends it on
  // to 200, whichever way it was moving.
  const onAnimating = () => {
    const opens = boxHeight.get() !== EXPAND_HEIGHT;
    setIsOpen(opens);
    boxHeight.set(withTiming(opens ? EXPAND_HEIGHT : 0, { duration: 500 }));
  };
  // Both children get a plain boolean, so "never opened" counts as closed for them. The mounting
  // test below looks at the raw state instead: once opened, the box stays mounted when `isOpen`
  // turns false, and can so animate its closing.
  const shared = { boxHeight, isHalf, isOpen: !!isOpen };

  return (
    <View style={styles.group}>
      <View style={styles.buttons}>
        {hasBatch && <BatchButton item={item} isHalf={isHalf} />}
        {hasSubAccount && (
          <SubAccountButton
            {...shared}
            tag={item.sub_account_tag}
            bgColor={bgColor}
            onPress={onAnimating}
          />
        )}
      </View>
      {hasSubAccount && isOpen !== undefined && (
        <TagBox {...shared} item={item} keyView={keyView} />
      )}
    </View>
  );
};

/** The booking's batch and its sub-account tag. */
export const GroupButtonSubPart = (props: Props) =>
  props.hasBatch || props.hasSubAccount ? <Group {...props} /> : null;

const styles = StyleSheet.create({
  group: { padding: 10 },
  buttons: { flexDirection: 'row', gap: 10 },
  column: { flex: 1 },
  batch: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 6,
    backgroundColor: Colors.socialApple02,
  },
  wide: { flexDirection: 'row', justifyContent: 'space-between' },
  id: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 20 },
});
