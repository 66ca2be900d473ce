/*
 * Shows the kit's layered and folding parts, such as toast, modal window, dropdown and accordion,
 * together with small static ones like avatars and dashed lines. Three independent states drive
 * the moving parts: whether the window is open, whether the accordion is folded, and which package
 * is chosen. Toasts take another path: buttons call Toast.show directly, and ToastHost is mounted
 * once at the end of the page, outside the specimens and the Modal.
 */
import { Icons } from '@common/icons/Icons';
import { Accordion } from '@common/ui/Accordion';
import { Avatar } from '@common/ui/Avatar';
import { Button } from '@common/ui/Button';
import { DashedLine } from '@common/ui/DashedLine';
import { Dropdown } from '@common/ui/Dropdown';
import {
  CheckedIcon,
  CloseIcon,
  DemoIcon,
  KarvellonIcon,
  UncheckedIcon,
} from '@common/ui/drawings';
import { InfoItem } from '@common/ui/InfoItem';
import { Modal } from '@common/ui/Modal';
import { Text } from '@common/ui/Text';
import { Toast, ToastHost } from '@common/ui/Toast';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Specimen } from './Specimen';

/**
 * Each name is label, React key and part of the testID at once, for example package_Box, so the
 * names must be unique.
 */
const PACKAGES = ['Box', 'Pallet', 'Drum'];

export default function LayersPage() {
  // The only source of the window's visibility. Tapping the backdrop, the back button, a downward
  // swipe and the Close button all have to set it to false themselves; a handler left out would
  // leave isVisible true after that gesture.
  const [open, setOpen] = useState(false);
  // True means folded, the reverse of open above. The line of text over the accordion reads the
  // same value, so its wording and the fold change in one render.
  const [collapsed, setCollapsed] = useState(true);
  // The picks counter exists for the dropdown's toggleTrigger. Choosing Box while Box is already
  // chosen leaves the name as it is, but picks goes from 0 to 1, so the trigger still gets a new
  // value. With the name alone as trigger, repeating a choice would look like no change. Both live
  // in one object so that a press updates them together.
  const [chosen, setChosen] = useState({ name: 'Box', picks: 0 });
  // The vertical lines ask for 100% height, which needs the fixed height of 60 on the row around
  // them. The second one is 25 wide with x1 and x2 both at 12.5, half the width, so its stroke of
  // 1 runs down the middle, from 12 to 13. The toast button inside the modal window shows how a
  // toast behaves while the window is open.
  return (
    <>
      <Specimen name="Toast and Modal">
        <View style={{ gap: 8 }}>
          <Button
            btnType="secondary"
            size="sm"
            title="Show a toast"
            onPress={() => Toast.show('Copied', 4000)}
            testID="toast_button"
          />
          <Button
            btnType="secondary"
            size="sm"
            title="Open a modal window"
            onPress={() => setOpen(true)}
            testID="modal_button"
          />
        </View>
        <Modal
          isVisible={open}
          onBackdropPress={() => setOpen(false)}
          onBackButtonPress={() => setOpen(false)}
          onSwipeComplete={() => setOpen(false)}
          swipeDirection={['down']}
        >
          <View style={{ padding: 24, backgroundColor: 'white', borderRadius: 8, gap: 16 }}>
            <Text h5>Pull me down, or tap beside me.</Text>
            <Button
              btnType="primary"
              size="md"
              title="Close"
              onPress={() => setOpen(false)}
              testID="modal_close"
            />
            <Button
              btnType="secondary"
              size="md"
              title="Show a toast"
              onPress={() => Toast.show('Copied', 4000)}
              testID="modal_toast"
            />
          </View>
        </Modal>
      </Specimen>
      <Specimen name="Dropdown">
        <Dropdown
          testID="dropdown"
          toggleTrigger={chosen.picks}
          headerComponent={
            <View
              style={{
                padding: 12,
                borderWidth: 1,
                borderColor: '#dbdbdb',
                borderRadius: 4,
                flexDirection: 'row',
                justifyContent: 'space-between',
                alignItems: 'center',
              }}
            >
              <Text h6>{chosen.name}</Text>
              <Icons.IndentDownIcon width={14} />
            </View>
          }
        >
          {PACKAGES.map((name) => (
            <Pressable
              key={name}
              testID={`package_${name}`}
              onPress={() => setChosen({ name, picks: chosen.picks + 1 })}
              style={{ padding: 12 }}
            >
              <Text h6>{name}</Text>
            </Pressable>
          ))}
        </Dropdown>
      </Specimen>
      <Specimen name="InfoItem">
        <InfoItem leftText="Distance" rightText="12.4 km" rightTextProps={{ medium: true }} />
        <InfoItem isReceipt lineDashColor="#dbdbdb" leftText="Standard fare" rightText="฿ 1,250" />
      </Specimen>
      <Specimen name="Avatar">
        <View style={{ flexDirection: 'row', gap: 12, alignItems: 'center' }}>
          <Avatar title="AB" />
          <Avatar title="CD" size="large" />
          <Avatar uri="/nobody.png" title="EF" size={56} />
        </View>
      </Specimen>
      <Specimen name="Accordion">
        <Text h6 color="#02751a" onPress={() => setCollapsed(!collapsed)}>
          {collapsed ? 'Show more' : 'Show less'}
        </Text>
        <Accordion collapsed={collapsed}>
          <Text h6>The driver waits 30 minutes at each stop free of charge.</Text>
        </Accordion>
      </Specimen>
      <Specimen name="DashedLine">
        <View style={{ height: 60, flexDirection: 'row', gap: 24 }}>
          <DashedLine.Vertical height="100%" width={2} color="#02751a" />
          <DashedLine.Vertical
            height="100%"
            width={25}
            strokWidth={1}
            x1={12.5}
            x2={12.5}
            strokeDasharray="2, 4"
            color="#444"
          />
        </View>
        <DashedLine.Horizontal height={2} width="100%" color="#a1a1a1" />
      </Specimen>
      <Specimen name="Small drawings">
        <View style={{ flexDirection: 'row', gap: 16, alignItems: 'center' }}>
          <CheckedIcon fill="#02751a" />
          <UncheckedIcon />
          <CloseIcon />
          <CloseIcon width={24} height={24} />
          <DemoIcon />
          <KarvellonIcon />
        </View>
      </Specimen>
      <ToastHost />
    </>
  );
}
