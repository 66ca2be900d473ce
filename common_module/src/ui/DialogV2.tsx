/*
 * Shows a white card in a fading window, with texts above two buttons. The body and the footer can
 * each be replaced by an element or removed. It holds no state: both buttons and the backdrop only
 * call back, and the card stays until the caller changes `isVisible`.
 */
import { isValidElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from './Button';
import type { DialogV1Props } from './DialogV1';
import { Modal } from './Modal';
import { Text } from './Text';
import { useTheme } from './theme';

/**
 * Borrowed from the first dialog so that the shared properties keep the same types. The button
 * titles and the switches for single buttons are not among them, so the pair comes and goes as a
 * whole.
 */
export type DialogV2Props = Pick<
  DialogV1Props,
  | 'isVisible'
  | 'onBackdropPress'
  | 'removeBody'
  | 'body'
  | 'bodyStyle'
  | 'title'
  | 'titleStyle'
  | 'description'
  | 'descriptionStyle'
  | 'removeFooter'
  | 'footer'
  | 'footerStyle'
  | 'onLeftBtnPress'
  | 'onRightBtnPress'
>;

/** A plain white card with the buttons "Back" and "Done". Its caller opens and closes it. */
export const DialogV2 = ({
  isVisible,
  onBackdropPress,
  removeBody = false,
  body,
  bodyStyle,
  title,
  titleStyle,
  description,
  descriptionStyle,
  removeFooter = false,
  footer,
  footerStyle,
  onLeftBtnPress,
  onRightBtnPress,
}: DialogV2Props) => {
  const { color } = useTheme();
  // The default body, used when `body` is not a React element; a plain string counts as none. An
  // empty or missing title or description is left out, together with its gap.
  const texts = (
    <>
      {title ? (
        <Text
          size={21}
          useRF={false}
          color={color.greyishBrown}
          style={[styles.centred, titleStyle]}
        >
          {title}
        </Text>
      ) : null}
      {description ? (
        <Text
          size={15}
          useRF={false}
          color={color.warmGrey}
          style={[styles.centred, descriptionStyle]}
        >
          {description}
        </Text>
      ) : null}
    </>
  );
  // The default footer, replaced under the same rule. Both buttons have `flex: 1` and so share the
  // width equally, whatever their labels.
  const buttons = (
    <>
      <Button
        btnType="secondary"
        size="md"
        title="Back"
        onPress={onLeftBtnPress}
        containerStyle={styles.button}
        buttonStyle={{ borderColor: color.grass }}
        titleStyle={[styles.label, { color: color.grass }]}
      />
      <Button
        btnType="primary"
        size="md"
        title="Done"
        onPress={onRightBtnPress}
        containerStyle={styles.button}
        buttonStyle={{ backgroundColor: color.forest }}
        titleStyle={styles.label}
      />
    </>
  );
  // With body and footer both present, the card's gap sets them 20 apart; with one removed, only
  // the padding of 20 remains around the other.
  return (
    <Modal
      isVisible={isVisible}
      onBackdropPress={onBackdropPress}
      animationIn="fadeIn"
      animationOut="fadeOut"
      backdropOpacity={0.5}
    >
      <View style={styles.card}>
        {!removeBody && (
          <View style={[styles.body, bodyStyle]}>{isValidElement(body) ? body : texts}</View>
        )}
        {!removeFooter && (
          <View style={[styles.footer, footerStyle]}>
            {isValidElement(footer) ? footer : buttons}
          </View>
        )}
      </View>
    </Modal>
  );
};

/**
 * `label` sets the size for both buttons; only the left one adds a colour to it.
 */
const styles = StyleSheet.create({
  card: { padding: 20, gap: 20, borderRadius: 4, backgroundColor: 'white' },
  body: { gap: 10 },
  centred: { textAlign: 'center' },
  footer: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
  label: { fontSize: 20 },
});
