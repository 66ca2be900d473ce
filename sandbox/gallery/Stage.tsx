import { Button } from '@common/ui/Button';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import type { ReactNode } from 'react';
import { View } from 'react-native';

/** A whole screen for what covers one, with a button for each thing to open on it. */
export const Stage = ({
  openers,
  children,
}: {
  openers: Record<string, () => void>;
  children: ReactNode;
}) => (
  <View style={{ margin: -16, width: SCREEN_WIDTH, height: SCREEN_HEIGHT, overflow: 'hidden' }}>
    <View style={{ padding: 16, gap: 8 }}>
      {Object.entries(openers).map(([name, open]) => (
        <Button
          key={name}
          btnType="secondary"
          size="sm"
          title={name}
          onPress={open}
          testID={`open_${name}`}
        />
      ))}
    </View>
    {children}
  </View>
);
