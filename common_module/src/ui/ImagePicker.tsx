import {
  type ImageAnswer,
  type ImageOptions,
  type ImageSourceChoice,
  pickImage,
} from '@common/platform/imagePicker';
import { requestPermission } from '@common/platform/permissions';
import { Component } from 'react';
import { ImagePickerModal, type ImagePickerTexts } from './ImagePickerModal';

export type ImagePickerOptions = ImageOptions & { dialogText?: ImagePickerTexts };

type Callback = (answer: ImageAnswer) => void;

export const mayUseCamera = async () => {
  try {
    return (await requestPermission('camera')) === 'granted';
  } catch {
    return false;
  }
};

/**
 * Lets the customer attach a picture. A screen draws one, and then calls `ImagePicker.open` from
 * anywhere; the picker drawn last serves it.
 */
export class ImagePicker extends Component<object, { isOpen: boolean }> {
  static __singletonRef: ImagePicker | undefined;

  static open(callback: Callback, options?: ImagePickerOptions) {
    ImagePicker.__singletonRef?.open(callback, options);
  }

  override state = { isOpen: false };
  private callback?: Callback;
  private options?: ImagePickerOptions;

  override componentDidMount() {
    ImagePicker.__singletonRef = this;
  }

  open = (callback: Callback, options?: ImagePickerOptions) => {
    this.callback = callback;
    this.options = options;
    this.setState({ isOpen: true });
  };

  close = () => this.setState({ isOpen: false });

  isVisible = () => this.state.isOpen;

  private pick = async (choice: ImageSourceChoice) => {
    this.close();
    // The photo library asks for it, too.
    if (!(await mayUseCamera())) return;
    // Read only now: another `open` may have come while the customer was asked.
    const { callback, options: { dialogText: _dialogText, ...options } = {} } = this;
    const answer = await pickImage(choice, options);
    if (!answer.didCancel) callback?.(answer);
  };

  override render() {
    return (
      <ImagePickerModal
        visible={this.state.isOpen}
        dialogText={this.options?.dialogText}
        onClose={this.close}
        onOpenCamera={() => void this.pick('camera')}
        onOpenLibrary={() => void this.pick('library')}
      />
    );
  }
}
