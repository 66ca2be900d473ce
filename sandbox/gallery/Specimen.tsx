import { Text } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { View } from 'react-native';

/** One labelled state of a part. */
export const Specimen = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={{ marginBottom: 20 }} testID={`specimen_${name}`}>
    <Text h7 color="#888888" style={{ marginBottom: 6 }}>
      {name}
    </Text>
    {children}
  </View>
);
