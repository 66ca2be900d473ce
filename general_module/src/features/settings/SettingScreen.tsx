/*
 * Shows the customer's settings and sends each change on. On opening it asks the host for the
 * current values and the server for the popup that explains the phone option; both end up in the
 * setting slice, from which the sections draw. A press only dispatches an operation, and the rows
 * change when the slice does.
 */
import { useBackRN } from '@common/navigation/navigation';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Header } from '@common/ui/Header';
import { convertJSON } from '@common/utils/convertJSON';
import { Colors } from '@general/core/colors';
import { GeneralHostBridge, type HostSettings } from '@general/core/GeneralHostBridge';
import { useUser } from '@general/core/hooks';
import { translate } from '@general/translate';
import { LoadingLayer } from '@general/ui/Placeholder';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DND, languageList, optionList, SETTING_KEY } from './constants';
import { getEyePopupByAreaId, updateLanguage, updateOptionSetting } from './operations';
import { CheckBoxSetting, LanguageOption, SettingTitle } from './SettingRows';
import { initData, selectSetting } from './settingSlice';

/** The explanation is kept under this area for customers of every area. */
const POPUP_AREA = 3;

/**
 * The mark follows selectedLanguage in the slice, so it moves only after updateLanguage has
 * succeeded, not at the press.
 */
const LanguageSetting = () => {
  const dispatch = useAppDispatch();
  const { selectedLanguage } = useAppSelector(selectSetting);
  return (
    <>
      <SettingTitle title={translate('language')} />
      {languageList.map(({ key, title }) => (
        <LanguageOption
          key={key}
          title={title}
          checked={key === selectedLanguage}
          onPress={() => dispatch(updateLanguage({ selectedLanguage: key }))}
          testID={`btn_language_${key}`}
        />
      ))}
    </>
  );
};

const OptionsSetting = () => {
  const dispatch = useAppDispatch();
  const setting = useAppSelector(selectSetting);
  const { eyePopup } = setting;
  // Undefined until the popup has arrived, so the eye is not shown while there is nothing to open.
  // Of the options, only the phone one receives it.
  const explain = eyePopup ? () => GeneralHostBridge.openEyePopup(eyePopup) : undefined;
  return (
    <>
      <SettingTitle title={translate('options')} />
      {optionList.map(({ key }) => (
        <CheckBoxSetting
          key={key}
          title={translate(key)}
          checked={Boolean(setting[key])}
          onPress={() => dispatch(updateOptionSetting({ settingKey: key, value: !setting[key] }))}
          onEyePress={key === SETTING_KEY.OPTION_PHONE ? explain : undefined}
          testID={`cb_${key}`}
        />
      ))}
    </>
  );
};

/**
 * Reads isLoading here, so that its changes do not re-render SettingScreen itself. It is up while
 * a language or option change is under way.
 */
const SettingScreenLoading = () => {
  const { isLoading } = useAppSelector(selectSetting);
  return isLoading ? <LoadingLayer testID="setting_loading" /> : null;
};

export const SettingScreen = () => {
  const dispatch = useAppDispatch();
  const { goBack } = useBackRN();
  // A guest has no id and sees the languages but no options.
  const { id } = useUser();

  // The two sources are independent and may answer in either order, since each writes its own
  // fields. The host answers with JSON text through a callback; null is replaced by an empty
  // object because initData reads fields from its payload and would throw on null.
  useEffect(() => {
    GeneralHostBridge.getDataForSettingScreen((answer) => {
      dispatch(initData(convertJSON<HostSettings | null>(answer) ?? {}));
    });
    dispatch(getEyePopupByAreaId({ areaId: POPUP_AREA, popupType: DND }));
  }, [dispatch]);

  return (
    <View style={styles.screen} testID="setting_screen">
      <Header title={translate('settings')} onBackPress={goBack} />
      <View style={styles.screen}>
        <ScrollView alwaysBounceVertical={false}>
          <LanguageSetting />
          {id ? <OptionsSetting /> : null}
        </ScrollView>
        <SettingScreenLoading />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });
