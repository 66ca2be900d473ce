import { StyleSheet, View } from 'react-native';
import { Colors } from './colors';
import { Text } from './Text';

/** Stands where a screen will be, with its name on it. */
export const EmptyScreen = ({ name }: { name: string }) => (
  <View style={styles.screen} testID={`screen_${name}`}>
    <Text medium style={styles.name}>
      {name}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
  },
  name: { fontSize: 20 },
});
