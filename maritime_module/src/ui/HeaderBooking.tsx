/*
 * Draws the header of the booking screens: the step, its title, the way back, the support button
 * and a banner while a booking is being edited. The title depends on the step and the edit mode,
 * and the support button on the server's settings and the kind of user, both read from the store.
 */
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { MOENGAGE_EVT } from '../core/analytics';
import { MaritimeHostBridge } from '../core/MaritimeHostBridge';
import { isBpUser } from '../core/utils';
import { useEditMode } from '../state/createBooking/hooks';
import { translate } from '../translate';
import { CsIcon } from './icons/controls';
import { openCSSupportPopup, shouldShowCSButton } from './support';

const STEP_COUNT = 3;

/**
 * A step outside 1 to 3, or none, gives an empty title. Step 2 reads `editPackage` while editing
 * and `addPackage` otherwise; the summary is the same in both modes.
 */
export const convertTitle = (step: number | undefined, isEditing: boolean) => {
  if (step === 1) return translate(isEditing ? 'editBooking' : 'shipLCL');
  if (step === 2) return translate(isEditing ? 'editPackage' : 'addPackage');
  return step === 3 ? translate('summary') : '';
};

const selectHasSupport = ({ setting, user }: RootState) =>
  shouldShowCSButton(setting.serverConfig, isBpUser(user));

type HeaderBookingProps = {
  step?: 1 | 2 | 3;
  /** For the arrow and the phone's back button. Without it, they go back one screen. */
  onBack?: () => void;
  onLayout?: ViewProps['onLayout'];
};

export const HeaderBooking = ({ step, onBack, onLayout }: HeaderBookingProps) => {
  const isEditing = useEditMode();
  const hasSupport = useAppSelector(selectHasSupport);

  // Listening anew for each `onBack` would take the back button away from an open popup.
  const latestBack = useRef(onBack);
  // Without a dependency list this runs after every render, so a press reaches the newest handler.
  useLayoutEffect(() => {
    latestBack.current = onBack;
  });

  // Without a step the event still goes out, with nothing after the word "Step".
  const openSupport = () => {
    openCSSupportPopup();
    MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_CS_CHAT_ON_BOOKING_CREATION, {
      Step: `Step ${step ?? ''}`,
    });
  };

  // With no `onBack`, `onBackPress` stays undefined and the header's own way back applies. The
  // dependency is a boolean, so it changes only when a handler appears or disappears, not when one
  // function replaces another.
  return (
    <View onLayout={onLayout}>
      <Header
        titleContainerStyle={styles.title}
        renderTitle={
          <View accessible accessibilityRole="header" testID="tv_header_block">
            {step ? (
              <Text size={14} color={Colors.warmGrey} style={styles.centred} {...ONE_LINE}>
                {translate('stepTitle', { a: step, b: STEP_COUNT })}
              </Text>
            ) : null}
            <Text size={18} color={Colors.lightBlack} style={styles.centred} {...ONE_LINE}>
              {convertTitle(step, isEditing)}
            </Text>
          </View>
        }
        onBackPress={onBack && (() => latestBack.current?.())}
        hardwareBackPressDependencies={[Boolean(onBack)]}
        RightIcon={
          hasSupport && (
            <View accessibilityLabel={spoken('customerService')}>
              <CsIcon />
            </View>
          )
        }
        onRightIconPress={openSupport}
      />
      {isEditing && (
        <View style={styles.banner}>
          <Text size={12} style={styles.centred}>
            {translate('youAreInEditMode')}
          </Text>
        </View>
      )}
    </View>
  );
};

/**
 * Read only while rendering, when the module has long been evaluated, so it may stand below the
 * component. The limit of 1.3 lets the 18-point title grow to 23.4 at most.
 */
const ONE_LINE = { numberOfLines: 1, maxFontSizeMultiplier: 1.3 } as const;

const styles = StyleSheet.create({
  title: { paddingVertical: 4 },
  centred: { textAlign: 'center' },
  banner: { paddingVertical: 4, paddingHorizontal: 10, backgroundColor: Colors.sunflowerYellowTwo },
});
