/*
 * Tries out the date pickers, the calendar, the document picker and the web view window. The two
 * date pickers and the calendar share one time, so a choice in any of them appears in the others
 * and in the line at the top. A single open value names the picker or window that is showing, and
 * an empty string means none.
 */
import { Button } from '@common/ui/Button';
import { Calendar } from '@common/ui/Calendar';
import { CustomIOSDatePicker } from '@common/ui/CustomIOSDatePicker';
import { DateTimePicker } from '@common/ui/DateTimePicker';
import { FilePicker, FileTypes } from '@common/ui/FilePicker';
import { Text } from '@common/ui/Text';
import { WebViewModal } from '@common/ui/WebViewModal';
import { useState } from 'react';
import { Specimen } from './Specimen';

export default function PickersPage() {
  const [open, setOpen] = useState('');
  // The start lies within the limits set below, after the minimum and before the calendar's
  // maximum.
  const [time, setTime] = useState(() => new Date(2030, 4, 14, 9, 30));
  const [file, setFile] = useState('');
  // The name given here must match the one compared with open further down: ios, android or web.
  // It also forms the testID, as in open_ios.
  const opener = (name: string) => (
    <Button
      btnType="secondary"
      size="sm"
      title="Open"
      onPress={() => setOpen(name)}
      testID={`open_${name}`}
    />
  );
  return (
    <>
      <Text h6 style={{ marginBottom: 16 }} testID="chosen_time">
        {time.toLocaleString('en-GB')}
      </Text>
      <Specimen name="CustomIOSDatePicker">
        {opener('ios')}
        <CustomIOSDatePicker
          mode="datetime"
          value={time}
          minimumDate={new Date(2030, 4, 10)}
          isOpenningModal={open === 'ios'}
          toggleModal={() => setOpen('')}
          onOk={setTime}
          topViewIOS={
            <Text style={{ padding: 12, backgroundColor: '#fffada' }}>Select a new time.</Text>
          }
        />
      </Specimen>
      <Specimen name="DateTimePicker">
        {opener('android')}
        {open === 'android' && (
          <DateTimePicker
            value={time}
            onChange={({ type, nativeEvent: { timestamp } }) => {
              // Only a confirmed choice with a timestamp changes the time; any other event keeps
              // the old one.
              if (type === 'set' && timestamp) setTime(new Date(timestamp));
              // Runs for every event, so dismissing also unmounts the picker, which is rendered
              // only while open is android.
              setOpen('');
            }}
          />
        )}
      </Specimen>
      <Specimen name="Calendar">
        <Calendar
          value={time}
          onChange={setTime}
          minimumDate={new Date(2030, 4, 10)}
          maximumDate={new Date(2030, 5, 20)}
        />
      </Specimen>
      <Specimen name="FilePicker">
        <Button
          btnType="secondary"
          size="sm"
          title={file || 'Choose a document'}
          onPress={async () => {
            const picked = await FilePicker.pickDocument({ type: Object.values(FileTypes) });
            // When nothing comes back, the button keeps its previous title.
            if (picked) setFile(`${picked.name}, ${picked.type}, ${picked.size}`);
          }}
          testID="pick_document"
        />
      </Specimen>
      <Specimen name="WebViewModal">
        {opener('web')}
        <WebViewModal visible={open === 'web'} onBack={() => setOpen('')} uri="/?gallery=texts" />
      </Specimen>
    </>
  );
}
