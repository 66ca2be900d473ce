/*
 * Draws the bar at the top of a profile screen: a back button or an empty box in its place, the
 * title, and a box on the right that holds a spinner while `loading` is true. Both ends take the
 * same 56 by 52 style, so the title stays centred whether or not either is filled. A press on back
 * runs `onBackPress` if one was given, and `leave` otherwise.
 */
import { Icons } from '@common/icons/Icons';
import { lineLimit } from '@common/ui/largeText';
import { shadowStyle } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useProfileNavigation } from '../core/navigation';
import { ProfileHostBridge } from '../core/ProfileHostBridge';
import { Colors } from './styles';

type HeaderProps = {
  title?: string;
  hasBackButton?: boolean;
  loading?: boolean;
  onBackPress?: () => void;
};

export const Header = ({
  title,
  hasBackButton = true,
  loading = false,
  onBackPress,
}: HeaderProps) => {
  const { canGoBack, goBack } = useProfileNavigation();
  // If the profile's navigation has nothing to go back to, the way back leads out of React Native
  // to the host. An `onBackPress` replaces this choice altogether, so such a handler has to leave
  // the screen by itself.
  const leave = () => (canGoBack() ? goBack() : ProfileHostBridge.exitRN());

  return (
    <View style={styles.bar}>
      {hasBackButton ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={spoken('back')}
          onPress={onBackPress ?? leave}
          style={styles.end}
          testID="profile_back"
        >
          <Icons.BackIcon />
        </TouchableOpacity>
      ) : (
        <View style={styles.end} />
      )}
      <Text
        h5
        medium
        accessibilityRole="header"
        color={Colors.black}
        numberOfLines={lineLimit(1)}
        style={styles.title}
      >
        {title}
      </Text>
      <View style={styles.end}>
        {loading && (
          <ActivityIndicator color={Colors.grassFour} accessibilityLabel={spoken('loading')} />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    zIndex: 1,
    backgroundColor: Colors.white,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.grayThree,
    ...shadowStyle.ELEVATION_4,
  },
  end: { width: 56, height: 52, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, textAlign: 'center' },
});
