/*
 * Draws the kit's header, text input, keyboard-aware list and full-screen loader with fixed sample
 * props, one Specimen for each case. The page keeps no state and passes no change handlers, so
 * whatever is typed stays inside the inputs. Variants differ by one or two props, which lets
 * neighbouring specimens be compared directly.
 */
import { Icons } from '@common/icons/Icons';
import { Header } from '@common/ui/Header';
import { Input } from '@common/ui/Input';
import { KeyboardAwareFlatList } from '@common/ui/KeyboardAwareScrollView';
import { LoadingFullScreen } from '@common/ui/LoadingFullScreen';
import { View } from 'react-native';
import { Specimen } from './Specimen';

export default function FramePage() {
  // The list and the loader sit in Views of fixed height, 150 and 120, which bound the room they
  // get on the page. In the list each data string becomes the placeholder of its own input, so
  // three strings give three inputs.
  return (
    <>
      <Specimen name="Header">
        <Header title="My bookings" />
      </Specimen>
      <Specimen name="Header with a long title and a right button">
        <Header
          title="Confirm the reimbursements of your booking"
          RightIcon={<Icons.QuestionIcon />}
        />
      </Specimen>
      <Specimen name="Header without a left button">
        <Header title="Payment" hasBackButton={false} />
      </Specimen>
      <Specimen name="Input">
        <Input label="Phone number" placeholder="81 234 5678" keyboardType="phone-pad" />
      </Specimen>
      <Specimen name="Input with an error">
        <Input label="Name" defaultValue="?" isError errorMessage="Please enter your name" />
      </Specimen>
      <Specimen name="KeyboardAwareFlatList">
        <View style={{ height: 150 }}>
          <KeyboardAwareFlatList
            data={['Sender', 'Recipient', 'Note']}
            renderItem={({ item }) => <Input placeholder={item} inputStyle={{ minHeight: 44 }} />}
          />
        </View>
      </Specimen>
      <Specimen name="LoadingFullScreen">
        <View style={{ height: 120 }}>
          <LoadingFullScreen />
        </View>
      </Specimen>
    </>
  );
}
