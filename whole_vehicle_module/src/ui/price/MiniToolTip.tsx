import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

const CARET = 12;
const OVERHANG = 20;

/** Centred under the anchor where there is room, else towards the middle of the screen. */
export const placeBubble = (width: number, anchorLeft: number, screenWidth = SCREEN_WIDTH) => {
  const half = (width + 8) / 2;
  if (half > anchorLeft) return anchorLeft - OVERHANG;
  return half + anchorLeft < screenWidth ? anchorLeft - half : anchorLeft - width + OVERHANG;
};

type TooltipProps = {
  /** The tip of the pointer, on the screen. */
  position: { top: number; left: number };
  message: string;
  onClose?: () => void;
  /** Tells the opener, once, however the tooltip went. */
  closeToolTip?: () => void;
  testID?: string;
};

const Tooltip = ({
  position: { top, left },
  message,
  onClose,
  closeToolTip,
  testID = 'popup_view',
  messageTestID,
}: TooltipProps & { messageTestID?: string }) => {
  // The bubble is laid out once unseen, for its width decides where it stands.
  const [width, setWidth] = useState(0);
  const untold = useRef(closeToolTip);
  const tell = () => {
    untold.current?.();
    untold.current = undefined;
  };
  // The back button, or another popup, takes it away without a tap.
  useEffect(() => tell, []);

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={message}
      onPress={() => {
        onClose?.();
        tell();
      }}
      style={styles.area}
      testID={testID}
    >
      <Icons.CaretUpSolidIcon
        fill={Colors.lightBlack}
        style={{ position: 'absolute', top, left: left - CARET }}
      />
      <View
        onLayout={({ nativeEvent: { layout } }) => setWidth((known) => known || layout.width)}
        style={[
          styles.bubble,
          { top: top + CARET },
          width ? { left: placeBubble(width, left) } : styles.unseen,
        ]}
        testID="tooltip_bubble"
      >
        <NormalText
          medium
          size={14}
          color={Colors.white}
          style={styles.message}
          testID={messageTestID}
        >
          {message}
        </NormalText>
      </View>
    </Pressable>
  );
};

// Each message is measured for itself, also where it takes another's place.

export const MiniToolTip = (props: TooltipProps) => <Tooltip key={props.message} {...props} />;

/** The same tooltip; its `testID` marks the message. */
export const MiniToolTipV2 = ({ testID, ...props }: TooltipProps) => (
  <Tooltip key={props.message} {...props} messageTestID={testID} />
);

const styles = StyleSheet.create({
  area: { width: SCREEN_WIDTH, flexBasis: SCREEN_HEIGHT, flexGrow: 1, flexShrink: 1 },
  bubble: {
    position: 'absolute',
    maxWidth: SCREEN_WIDTH / 2,
    maxHeight: SCREEN_HEIGHT / 2,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: Colors.lightBlack,
  },
  // At the anchor, the screen's edge would squeeze it.
  unseen: { left: 0, opacity: 0 },
  message: { paddingVertical: 8, paddingHorizontal: 14, textAlign: 'center' },
});
