/*
 * Shows the contact dialog of one booking as three viewers meet it: the booker, a recipient, and
 * somebody who is offered the fleet and the driver. Each form keeps its own store with its user. A
 * press on its button sets the environment, puts a host with fixed answers in place and only then
 * opens the dialog. What the dialog asks of the chat comes back through that host and is written
 * under the button.
 */
import type { ContactBooking } from '@common/booking/contactRules';
import { env, selectEnvironment } from '@common/env';
import { provideHost } from '@common/platform/hostModules';
import type { RootState } from '@common/state/types';
import { Button } from '@common/ui/Button';
import { ContactDialog } from '@common/ui/ContactDialog';
import { Text } from '@common/ui/Text';
import { configureStore } from '@reduxjs/toolkit';
import { useState } from 'react';
import { Modal, View } from 'react-native';
import { Provider } from 'react-redux';
import { Specimen } from './Specimen';

/**
 * A key that is missing here is shown as the key itself.
 */
const TEXTS: Record<string, string> = {
  pickup: 'Pickup',
  destination: 'Destination',
  booker: 'Booker',
  driver: 'Driver',
  fleetPartner: 'Fleet Partner',
  useThisToChatWithTheDispatcherOfTheTruckingCompany:
    'Use this to chat with the dispatcher of the trucking company that accepted your booking',
  karvellonSupport: 'Karvellon Support',
  other: 'Other',
};

const BOOKER = { id: 7, phone: '+62 800 0007' };
const RECIPIENT = { id: 21, phone: '+62 800 0021' };

/**
 * The second place belongs to `RECIPIENT`, by id and phone. The first is already delivered and
 * signed, the other three are still open.
 */
const booking: ContactBooking = {
  id: 123,
  customer_id: BOOKER.id,
  customer_phone: BOOKER.phone,
  driver: { id: 45, phone: '+62 800 0045' },
  fleet_partner: { id: 9, phone: '+62 800 0009', beta: true },
  recipient_dropoffs: [1],
  locations: [
    { has_signature: true, status: 'delivered', recipient_id: 20, recipient_phone: '+62 800 0020' },
    { recipient_id: RECIPIENT.id, recipient_phone: RECIPIENT.phone },
    { recipient_id: 22, recipient_phone: '+62 800 0022' },
    { recipient_id: 23, recipient_phone: '+62 800 0023' },
  ],
};

const setting = {
  enableIndividualChatService: true,
  enableIndividualCallService: true,
  customerServicePhoneNumber: '+62 800 1000',
  enableNetWorkEffect: true,
};

/**
 * The last mode has an empty `setting`: no chat or call service is switched on there, and no
 * support number is given.
 */
const MODES = {
  booker: { user: BOOKER, isInbound: false, showFleetAndDriver: false, setting },
  recipient: { user: RECIPIENT, isInbound: true, showFleetAndDriver: false, setting },
  fleetAndDriver: { user: BOOKER, isInbound: false, showFleetAndDriver: true, setting: {} },
};

type Answer<Value> = (value: Value) => void;

const answerAsHost = (onChat: (request: unknown[]) => void) =>
  provideHost({
    modules: {
      WholeVehicleModule: {
        // A channel with `-22-` in its name does not exist, any other does. 22 is the id of the
        // third place's recipient, so one missing channel can be seen among existing ones.
        checkChannelExisted: (channel: string, answer: Answer<boolean>) =>
          answer(!channel.includes('-22-')),
        // Names that contain `recipient` have 2 unread messages, the rest 0, which shows both
        // cases in one dialog.
        getUnreadMessageByChannel: (channel: string, answer: Answer<number>) =>
          answer(channel.includes('recipient') ? 2 : 0),
        getCSUnreadMessageCount: (answer: Answer<number>) => answer(12),
        openChatScreen: (...request: unknown[]) => onChat(request),
      },
    },
    // No event is ever sent, but a listener still gets a `remove` that it can call.
    events: () => ({ addListener: () => ({ remove: () => {} }) }),
  });

const Form = ({ mode }: { mode: keyof typeof MODES }) => {
  // The user goes into the store, the rest of the mode straight to the dialog.
  const { user, ...props } = MODES[mode];
  const [isOpen, setOpen] = useState(false);
  const [chat, setChat] = useState('');
  // Made in the initializer, so a form keeps one store through all its drawings. The reducer
  // ignores every action and gives the same user and an empty setting.
  const [store] = useState(() =>
    configureStore({ reducer: () => ({ user, setting: {} }) as RootState }),
  );
  return (
    <Specimen name={`ContactDialog: ${mode}`}>
      <Button
        btnType="secondary"
        size="sm"
        title="Contact"
        onPress={() => {
          selectEnvironment({ ...env, env: 'prod' });
          // The host is provided anew at each press because the three forms share it: the chat
          // request must reach the form that was opened last. Of its values only the first three
          // are shown.
          answerAsHost((request) => setChat(request.map(String).slice(0, 3).join(', ')));
          setOpen(true);
        }}
        testID={`open_${mode}`}
      />
      <Text h7 testID={`chat_${mode}`} numberOfLines={2}>
        {chat}
      </Text>
      <Modal visible={isOpen} transparent>
        <View style={{ flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.8)' }}>
          <Provider store={store}>
            <ContactDialog
              {...props}
              booking={booking}
              translate={(key) => TEXTS[key] ?? key}
              onClose={() => setOpen(false)}
            />
          </Provider>
        </View>
      </Modal>
    </Specimen>
  );
};

export default function ContactDialogPage() {
  return (
    <>
      <Form mode="booker" />
      <Form mode="recipient" />
      <Form mode="fleetAndDriver" />
    </>
  );
}
