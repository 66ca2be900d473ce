/*
 * Lets the customer pick a reason for a cancellation already agreed to, then starts it. The list
 * comes from the store and may arrive before or after the popup is made visible. A loaded list
 * without entries skips the question and cancels straight away.
 */
import { recordsIn } from '@common/api/replies';
import { Icons } from '@common/icons/Icons';
import { NativeModal } from '@common/platform/NativeModal';
import type { Id } from '@common/state/types';
import { Text } from '@common/ui/Text';
import { useSelector } from '@maritime/state/hooks';
import { selectCancelReasons } from '@maritime/state/serverConfig/selectors';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { Badge } from '@maritime/ui/Sheet';
import { useEffect, useEffectEvent } from 'react';
import { Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useCancelBooking } from './useCancelBooking';

type ReasonPopupProps = { visible: boolean; onClose: () => void };

/** The cancellation is confirmed by now: every way out of here cancels, with a reason or without. */
export const ReasonPopup = ({ visible, onClose }: ReasonPopupProps) => {
  const loaded = useSelector(selectCancelReasons);
  const cancelBooking = useCancelBooking();
  const reasons = recordsIn(loaded);
  // True only for a list that has loaded and is empty. One still under way gives false, so the
  // popup waits instead of cancelling without a reason.
  const hasNone = Boolean(loaded) && reasons.length === 0;

  const cancel = (reasonId?: Id) => {
    // Rows can still be tapped while the modal fades out. After the first tap has hidden it, a
    // second one ends here.
    if (!visible) return;
    // Hiding comes first: from then on useAskToCancel no longer speaks up when the screen is left,
    // and the check in useCancelBooking takes over that message.
    onClose();
    cancelBooking(reasonId);
  };

  // Reads the cancel of the latest render, so the effect need not depend on a function that is new
  // each time.
  const cancelUnasked = useEffectEvent(() => cancel());
  useEffect(() => {
    // Runs whichever comes last, the confirmation or the empty list.
    if (visible && hasNone) cancelUnasked();
  }, [visible, hasNone]);

  // Must follow the effect: with an empty list nothing is drawn, yet the cancellation still has to
  // start. It also covers the wait for the list.
  if (reasons.length === 0) return null;
  return (
    <NativeModal visible={visible} transparent animationType="fade" onRequestClose={() => cancel()}>
      <View style={styles.overlay}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={translate('cancelBooking')}
          onPress={() => cancel()}
          style={StyleSheet.absoluteFill}
          testID="reason_overlay"
        />
        <View pointerEvents="box-none" style={styles.card}>
          <View pointerEvents="none" style={styles.head}>
            <Badge flat>
              <Icons.PxCancel width={36} height={36} />
            </Badge>
            <Text size={16} accessibilityRole="header" style={styles.text}>
              {translate('shareCancelReason')}
            </Text>
          </View>
          <ScrollView style={styles.list} testID="reasonList">
            {reasons.map(({ id, translations }, index) => (
              <TouchableOpacity
                key={id}
                accessibilityRole="button"
                onPress={() => cancel(id)}
                style={[styles.row, index > 0 && styles.divided]}
              >
                <Text size={16} style={styles.text}>
                  {translations?.[0]?.text}
                </Text>
              </TouchableOpacity>
            ))}
          </ScrollView>
        </View>
      </View>
    </NativeModal>
  );
};

/**
 * The list scrolls once it outgrows 380: eight rows of at least 48 make 384.
 */
const styles = StyleSheet.create({
  overlay: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: 20,
    paddingTop: 64,
    paddingBottom: 34,
    backgroundColor: 'rgba(0,0,0,0.9)',
  },
  card: {
    flexShrink: 1,
    paddingHorizontal: 16,
    paddingBottom: 20,
    borderRadius: 8,
    backgroundColor: MaritimeColors.forest,
  },
  head: { paddingTop: 44, paddingBottom: 16 },
  text: { textAlign: 'center', color: MaritimeColors.white },
  list: {
    flexGrow: 0,
    maxHeight: 380,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MaritimeColors.white,
  },
  row: { justifyContent: 'center', minHeight: 48, padding: 10 },
  divided: { borderTopWidth: 1, borderTopColor: MaritimeColors.white },
});
