/*
 * Lets a customer change name, business name and avatar, and saves the result. The form starts
 * from the stored user, and edits stay in local state until Save is pressed. A save passes the
 * check for required fields, then the check of the picked image, then the `editProfile` dispatch;
 * only when that is not rejected is the host told and the screen left. The e-mail can be typed
 * only while the account is partial. Otherwise the e-mail, like the phone, only leads to the
 * customer service popup.
 */
import { pickCroppedImage } from '@common/platform/cropPicker';
import { forHost } from '@common/platform/hostModules';
import type { ImageSourceChoice } from '@common/platform/imagePicker';
import { useAppDispatch } from '@common/state/store';
import { ImagePickerModal } from '@common/ui/ImagePickerModal';
import { KeyboardAwareScrollView } from '@common/ui/KeyboardAwareScrollView';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { Toast } from '@common/ui/Toast';
import { type PickedImage, validateFileFromImagePicker } from '@common/utils/pickedImage';
import { ProfileHostBridge } from '@profile/core/ProfileHostBridge';
import { useUser } from '@profile/state/hooks';
import { editProfile } from '@profile/state/operations';
import { translate } from '@profile/translate';
import { Header } from '@profile/ui/Header';
import { ProfileButton } from '@profile/ui/ProfileButton';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { ChangableAvatar } from './ChangableAvatar';
import { type ChatTopic, CsChatPopup } from './CsChatPopup';
import { isPartialAccount, type ProfileForm, REQUIRED, toEditRequest } from './editRules';
import { DisabledInforInput, DisabledPhoneInput, InformationInput } from './inputs';
import { useThrottled } from './useThrottled';

/**
 * `as const` keeps `mediaType` as the literal 'photo' instead of widening it to a string.
 */
const CROP = { width: 200, height: 200, cropping: true, mediaType: 'photo' } as const;

const EditForm = () => {
  const dispatch = useAppDispatch();
  const screen = useNavigation();
  const user = useUser();
  const isPartial = isPartialAccount(user);
  // The user is read on the first render only, so a later change to the stored record does not
  // overwrite what has been typed.
  const [form, setForm] = useState<ProfileForm>({
    firstName: user.first_name,
    lastName: user.last_name,
    businessName: user.business_name,
    email: user.email,
  });
  // An empty field is marked once it has been changed, or Save has been pressed.
  const [checked, setChecked] = useState<Partial<Record<keyof ProfileForm | 'all', true>>>({});
  const [picked, setPicked] = useState<PickedImage>();
  const [isPicking, setPicking] = useState(false);
  // Closing the popup changes `visible` alone, so the last topic stays until another is chosen.
  const [chat, setChat] = useState({ visible: false, topic: 'email' as ChatTopic });
  // An empty string, null and undefined all count as missing. The type is widened to `string[]` so
  // that `includes` in `bind` accepts 'businessName', which `REQUIRED` does not hold.
  const missing: string[] = REQUIRED.filter((name) => !form[name]);

  // Closes the modal without waiting for the picker. If the picker rejects, an image picked
  // earlier stays in place.
  const pick = (choice: ImageSourceChoice) => {
    pickCroppedImage(choice, CROP).then(
      (image) =>
        setPicked({
          ...image,
          fileName: image.filename,
          fileSize: image.size,
          uri: image.path,
          type: image.mime,
        }),
      (error) => console.log('No avatar was picked', String(error)),
    );
    setPicking(false);
  };

  // `useThrottled` runs the closure of the latest render, so `form`, `picked` and `missing` are
  // current although `save` itself stays the same function.
  const save = useThrottled(async () => {
    setChecked({ all: true });
    if (missing.length) return;
    // With nothing picked, `file` is undefined and the stored avatar is left alone. A picked image
    // that fails validation stops the save before anything is sent.
    const file = picked && validateFileFromImagePicker(picked).file;
    if (picked && !file) return Toast.show('Invalid avatar image', 1000);

    Keyboard.dismiss();
    const outcome = await dispatch(editProfile(toEditRequest(user, form, file)));
    // The dispatch resolves for a failure too, so the outcome has to be matched. The form stays
    // open with what was typed.
    if (editProfile.rejected.match(outcome)) {
      return console.log('The profile was not saved', outcome.payload?.message);
    }
    // The host is told of the save even when there is no payload to pass on.
    ProfileHostBridge.onUserProfileChanged(forHost(outcome.payload || {}));
    // `isPartial` comes from the render in which the save began, so it still describes the account
    // as it was before its e-mail was stored.
    if (isPartial) ProfileHostBridge.trackMoEngagePartialToFullAccount();
    // The customer may have left while the request ran, and going back then would close a
    // different screen.
    if (screen.isFocused()) screen.goBack();
  }, 500);

  // Builds the props that the editable fields share. After the last name is cleared,
  // `checked.lastName` is true and `missing` holds 'lastName', so that field alone shows an error.
  // The business name may be empty, as it is never in `missing`.
  const bind = (name: keyof ProfileForm) => ({
    name,
    value: form[name],
    hasError: Boolean(checked.all || checked[name]) && missing.includes(name),
    onChange: (text: string) => {
      setForm((before) => ({ ...before, [name]: text }));
      setChecked((before) => ({ ...before, [name]: true }));
    },
  });
  const offerChat = (topic: ChatTopic) => () => setChat({ visible: true, topic });

  return (
    <>
      <ScreenWrapper>
        <Header title={translate('editProfile')} />
        <KeyboardAwareScrollView>
          <View style={styles.fields}>
            <ChangableAvatar
              avatar={picked ?? { uri: user.avatar_square ?? undefined }}
              onAvatarChangePress={() => setPicking(true)}
            />
            <InformationInput {...bind('firstName')} />
            <InformationInput {...bind('lastName')} />
            <InformationInput {...bind('businessName')} />
            {isPartial ? (
              <InformationInput {...bind('email')} openCsChat={offerChat('email')} />
            ) : (
              <DisabledInforInput
                label={translate('email')}
                value={user.email}
                openCsChat={offerChat('email')}
              />
            )}
            <DisabledPhoneInput
              label={translate('phone')}
              value={user.phone}
              countryCode={user.country_code}
              openCsChat={offerChat('phone')}
            />
          </View>
          <ProfileButton
            title={translate('saveChanges')}
            onPress={save}
            containerStyle={styles.button}
          />
        </KeyboardAwareScrollView>
        <CsChatPopup {...chat} onClose={() => setChat({ ...chat, visible: false })} />
      </ScreenWrapper>
      <ImagePickerModal
        visible={isPicking}
        onClose={() => setPicking(false)}
        onOpenCamera={() => pick('camera')}
        onOpenLibrary={() => pick('library')}
      />
    </>
  );
};

/** The host may say whose profile it is when the form is open already. */
export const EditProfileScreen = () => <EditForm key={useUser().id} />;

const styles = StyleSheet.create({
  fields: { padding: 16, gap: 12 },
  button: { marginBottom: 12 },
});
