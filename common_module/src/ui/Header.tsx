/*
 * One `goBack` serves both the left button and the phone's back button, and prefers the screen's
 * own `onBackPress` to the navigator. The phone's button is listened to from an effect, which
 * leaves the press to others while the screen is covered. The two can differ: the left button uses
 * the props of the latest render, the listener those of the last change of the dependencies. In
 * the layout the title fills the bar and both buttons lie over its ends.
 */
import { Icons } from '@common/icons/Icons';
import { navigationRef } from '@common/navigation/navigation';
import { IsRootCovered } from '@common/navigation/rootViews';
import { onBackButton } from '@common/platform/backButton';
import { NavigationContext } from '@react-navigation/native';
import { isValidElement, type ReactNode, useContext, useEffect, useEffectEvent } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from './colors';
import { spoken } from './spoken';
import { Text } from './Text';

export type HeaderProps = {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  titleTestID?: string;
  /**
   * Replaces the title text, so `title`, `titleStyle` and `titleTestID` then have no effect.
   */
  renderTitle?: ReactNode;
  titleContainerStyle?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  hasBackButton?: boolean;
  /**
   * Shows the left button even when `hasBackButton` is false. The default spoken label is dropped,
   * so the icon has to bring its own.
   */
  leftIcon?: ReactNode;
  /** What the left button does in place of the back action; the phone's back button still goes back. */
  onLeftIconPress?: () => void;
  /** The screen's back action, for the left button and for the phone's own. */
  onBackPress?: () => void;
  /**
   * Drawn only if it is an element; a plain string is ignored. Without `onRightIconPress` it is
   * not announced as a button.
   */
  RightIcon?: ReactNode;
  onRightIconPress?: () => void;
  rightIconTestID?: string;
  /** The phone's back button runs the `onBackPress` of the last change of these values. */
  hardwareBackPressDependencies?: readonly unknown[];
};

export const Header = ({
  title,
  titleStyle,
  titleTestID = 'tv_title_bar',
  renderTitle,
  titleContainerStyle,
  containerStyle,
  hasBackButton = true,
  leftIcon,
  onLeftIconPress,
  onBackPress,
  RightIcon,
  onRightIconPress,
  rightIconTestID = 'rightIcon',
  hardwareBackPressDependencies = [],
}: HeaderProps) => {
  // Absent in the layers that are drawn over the navigator.
  const screen = useContext(NavigationContext);
  const isRootCovered = useContext(IsRootCovered);
  // What lies on top may leave the button to the navigator, or have listened earlier.
  const isCovered = useEffectEvent(() => isRootCovered || screen?.isFocused() === false);

  // The order is the screen's own action, then the navigator around it, then the app's root
  // navigator if that is ready. On a first screen with no action of its own, nothing happens.
  const goBack = () => {
    if (onBackPress) return onBackPress();
    const navigation = screen ?? (navigationRef.isReady() ? navigationRef : undefined);
    if (navigation?.canGoBack()) navigation.goBack();
  };

  // `onBackButton` returns the function that removes the listener, and the effect passes it on as
  // its cleanup. The listener keeps the `goBack` of the render in which it was registered. It
  // returns true even if there was nowhere to go, so the press ends here.
  useEffect(() => {
    return onBackButton(() => {
      if (isCovered()) return false;
      goBack();
      return true;
    });
  }, hardwareBackPressDependencies);

  return (
    <View style={[styles.bar, containerStyle]} testID="header-screen">
      <View style={[styles.title, titleContainerStyle]}>
        {renderTitle ?? (
          <Text
            size={18}
            accessibilityRole="header"
            testID={titleTestID}
            style={[styles.titleText, titleStyle]}
          >
            {title}
          </Text>
        )}
      </View>
      {hasBackButton || leftIcon ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={leftIcon ? undefined : spoken('back')}
          onPress={onLeftIconPress ?? goBack}
          style={[styles.button, styles.left]}
          testID="backBtn"
        >
          {leftIcon ?? <Icons.BackIcon />}
        </TouchableOpacity>
      ) : null}
      {isValidElement(RightIcon) ? (
        <TouchableOpacity
          accessible={Boolean(onRightIconPress)}
          accessibilityRole={onRightIconPress && 'button'}
          onPress={onRightIconPress}
          style={[styles.button, styles.right]}
          testID={rightIconTestID}
        >
          <View testID={rightIconTestID}>{RightIcon}</View>
        </TouchableOpacity>
      ) : null}
    </View>
  );
};

/**
 * Least width of a side button and also the title's padding on both sides, so a centred title
 * stays centred and clear of the buttons, even if only one is shown. An icon wider than 52 would
 * reach into the title's space.
 */
const BUTTON = 52;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    minHeight: 48,
    backgroundColor: 'white',
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
  },
  title: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: BUTTON,
    paddingVertical: 8,
  },
  titleText: { textAlign: 'center' },
  button: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    minWidth: BUTTON,
    alignItems: 'center',
    justifyContent: 'center',
  },
  left: { left: 0 },
  right: { right: 0 },
});
