/*
 * Shows the common controls next to each other in their various states. Buttons are drawn for each
 * type, check boxes and radio buttons for each entry of `STATES`, and the rest as single examples.
 * The page keeps state for just two of them, the long check box and the button group; the others
 * get fixed props.
 */
import { Button } from '@common/ui/Button';
import { ButtonGroup } from '@common/ui/ButtonGroup';
import { CheckBox } from '@common/ui/CheckBox';
import { RadioButton } from '@common/ui/RadioButton';
import { Switch } from '@common/ui/Switch';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { useState } from 'react';
import { View } from 'react-native';
import { Specimen } from './Specimen';

/**
 * Each entry is spread into a control's props, and the empty one shows the defaults. Its JSON text
 * is also the React key, so two equal entries would clash.
 */
const STATES = [{}, { checked: true }, { disabled: true }, { checked: true, disabled: true }];

/**
 * The button without a type is a case of its own: its specimen has the key `none`, while its large
 * button gets the testID `button_undefined`.
 */
export default function ControlsPage() {
  // The box only shows what it is given, so each press has to store the opposite: ticked after the
  // first, clear again after the second.
  const [accepted, setAccepted] = useState(false);
  // An index into the group's labels: 0 is `Today`, 2 is `This month`. The setter is handed over
  // as it is, so the group must call it with the index.
  const [chosen, setChosen] = useState(0);
  return (
    <>
      {(['primary', 'secondary', 'error', undefined] as const).map((btnType) => (
        <Specimen key={btnType ?? 'none'} name={`Button ${btnType ?? 'without a type'}`}>
          <View style={{ gap: 8 }}>
            <Button btnType={btnType} size="lg" title="Book now" testID={`button_${btnType}`} />
            <Button btnType={btnType} size="md" title="Not yet" disabled />
            <Button btnType={btnType} size="sm" title="Wait" loading />
          </View>
        </Specimen>
      ))}
      <Specimen name="CheckBox">
        <View style={{ gap: 10 }}>
          {STATES.map((state) => (
            <CheckBox key={JSON.stringify(state)} title="Return the documents" {...state} />
          ))}
          <CheckBox
            checked={accepted}
            onPress={() => setAccepted(!accepted)}
            title="I have read the terms of the goods insurance, and my goods are packed as they ask"
            testID="accept"
          />
          <CheckBox checked checkedColor="#7521D3" iconRight title="Own colour, after the title" />
        </View>
      </Specimen>
      <Specimen name="RadioButton">
        <View style={{ gap: 10 }}>
          {STATES.map((state) => (
            <RadioButton key={JSON.stringify(state)} title="Pay by cash" {...state} />
          ))}
          <RadioButton checked size={32} checkedColor="#7521D3" title="Large, in its own colour" />
        </View>
      </Specimen>
      <Specimen name="ButtonGroup">
        <ButtonGroup
          buttons={['Today', 'This week', 'This month']}
          selectedIndex={chosen}
          onPress={setChosen}
        />
      </Specimen>
      <Specimen name="Switch">
        <View style={{ flexDirection: 'row', gap: 16 }}>
          <Switch value />
          <Switch value={false} />
          <Switch value disabled />
        </View>
      </Specimen>
      <Specimen name="Touchable">
        <Touchable style={{ padding: 16, backgroundColor: '#f5f5f5', borderRadius: 8 }}>
          <Text>Press me</Text>
        </Touchable>
      </Specimen>
    </>
  );
}
