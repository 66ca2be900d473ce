/*
 * Shows the maritime building blocks with sample data and lets one flow be tried by hand. Pressing
 * the first button opens the port list, and picking a port writes its name back into that button's
 * title. The modal is controlled from here through isListShown and sits outside the specimens,
 * next to the button that opens it.
 */
import { rootStore } from '@app/store';
import { setStore } from '@common/state/store';
import { translate } from '@maritime/translate';
import {
  HeaderBooking,
  HeaderSection,
  ListModal,
  NextStepButton,
  OptionPicker,
} from '@maritime/ui';
import { MaritimeColors } from '@maritime/ui/colors';
import { useState } from 'react';
import { View } from 'react-native';
import { Provider } from 'react-redux';
import { Specimen } from './Specimen';

// The same store goes to the shared state module here and to the Provider below, so code reading
// it either way sees the same state.
setStore(rootStore);

const PORTS = ['Tanjung Priok', 'Tanjung Perak', 'Belawan', 'Makassar', 'Balikpapan', 'Bitung'];
/**
 * The labels are translated once, as the module loads, and so keep the language of that moment.
 */
const OPTIONS = [
  {
    key: 'copy',
    icon: 'duplicate',
    label: translate('duplicate'),
    color: MaritimeColors.grassFour,
  },
  { key: 'remove', icon: 'trash-bin', label: translate('remove'), color: MaritimeColors.tomato },
];

export default function SeaKitPage() {
  const [isListShown, setListShown] = useState(false);
  // Holds both the prompt and the later choice, as the button simply shows whatever string is
  // here.
  const [port, setPort] = useState('Choose a port');
  return (
    <Provider store={rootStore}>
      <Specimen name="HeaderBooking">
        <HeaderBooking step={2} />
      </Specimen>
      <Specimen name="HeaderSection, OptionPicker">
        <HeaderSection title={translate('packageTitle', { index: 1 })} />
        <View style={{ height: 80, borderWidth: 1, borderColor: MaritimeColors.whiteTwo }}>
          <OptionPicker data={OPTIONS} onPressItem={console.log} />
        </View>
      </Specimen>
      <Specimen name="NextStepButton, ListModal">
        <View style={{ gap: 8 }}>
          <NextStepButton
            title={port}
            onPressNextStep={() => setListShown(true)}
            testID="open_list"
          />
          <NextStepButton title={translate('next')} disabled />
          <NextStepButton title={translate('confirmBooking')} loading />
        </View>
      </Specimen>
      <ListModal
        visible={isListShown}
        label={translate('port')}
        data={PORTS}
        setVisibility={setListShown}
        onSelectItem={({ value }) => setPort(value)}
      />
    </Provider>
  );
}
