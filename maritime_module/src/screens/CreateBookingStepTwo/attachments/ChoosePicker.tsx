/*
 * Shows a bottom sheet with two buttons and runs the operation that belongs to the one pressed.
 * Tiles reach it through static methods that pass the call to the picker mounted last, so a tile
 * needs neither a ref nor a sheet of its own. Opening stores a pair of operations, and the first
 * press uses the pair up. The image button closes the sheet before its operation starts, while the
 * file button leaves it open until pickFile closes it.
 */
import { Modal } from '@common/ui/Modal';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { OutlinedButton, Sheet, SheetButton } from '@maritime/ui/Sheet';
import { Component } from 'react';
import { StyleSheet, View } from 'react-native';

type Operation = () => unknown;

/** Asks where a file is to come from. A screen draws one; the one drawn last serves every tile. */
export class ChoosePicker extends Component<object, { isOpen: boolean }> {
  /**
   * In order of mounting: a picker on a later screen takes over, and the earlier one serves again
   * once that screen has gone. With the list empty, open and close do nothing.
   */
  private static drawn: ChoosePicker[] = [];

  static open(onPickImage: Operation, onPickFile: Operation) {
    ChoosePicker.drawn.at(-1)?.open(onPickImage, onPickFile);
  }

  static close() {
    ChoosePicker.drawn.at(-1)?.close();
  }

  override state = { isOpen: false };
  /**
   * Not in the state, because nothing that is drawn depends on it.
   */
  private operations?: { image: Operation; file: Operation };

  override componentDidMount() {
    ChoosePicker.drawn.push(this);
  }

  override componentWillUnmount() {
    // Compares by identity, since the picker that unmounts need not be the last in the list.
    ChoosePicker.drawn = ChoosePicker.drawn.filter((picker) => picker !== this);
  }

  private open = (image: Operation, file: Operation) => {
    this.operations = { image, file };
    this.setState({ isOpen: true });
  };

  private close = () => this.setState({ isOpen: false });

  /** Once for each opening: a second tap would ask for a second picker. */
  private run = (kind: 'image' | 'file') => {
    const operation = this.operations?.[kind];
    // Cleared before the call, so that a press during the operation already finds nothing to run.
    this.operations = undefined;
    operation?.();
  };

  private selectImages = () => {
    this.close();
    this.run('image');
  };

  override render() {
    return (
      <Modal
        isVisible={this.state.isOpen}
        backdropOpacity={0.5}
        backdropTransitionOutTiming={0}
        swipeDirection="down"
        onSwipeComplete={this.close}
        onBackdropPress={this.close}
        onBackButtonPress={this.close}
        style={styles.modal}
      >
        <Sheet>
          <View style={styles.buttons}>
            <OutlinedButton
              title={translate('selectFiles')}
              onPress={() => this.run('file')}
              testID="btnSelectFiles"
            />
            <SheetButton
              title={translate('selectImages')}
              buttonStyle={styles.images}
              onPress={this.selectImages}
              testID="btnSelectImages"
            />
          </View>
        </Sheet>
      </Modal>
    );
  }
}

const styles = StyleSheet.create({
  modal: { justifyContent: 'flex-end', margin: 0 },
  buttons: { gap: 12, padding: 20 },
  images: { backgroundColor: MaritimeColors.grassTwo },
});
