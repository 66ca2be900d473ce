/*
 * Draws every entry of Icons in a labelled box, once on a light and once on a dark ground. SAMPLES
 * maps an icon's name to a list of prop sets, and Cell draws the icon once for each set, or once
 * without props when the name has no entry. The page walks over the keys of Icons, not of SAMPLES,
 * so a new icon appears without any change here. The test beside this page renders it and finds
 * the boxes by their testID, so a sample that makes an icon log an error or draw no shape shows up
 * there.
 */
import { type IconName, Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import type { ComponentProps, ComponentType } from 'react';
import { View } from 'react-native';

/**
 * The height falls back to the width: size(20) gives width 20 and height 20, while size(6, 10)
 * gives width 6 and height 10. The result is a plain object, so it can stand alone as a sample or
 * be spread beside colours. Samples that set just one side, such as width 14 for IndentDownIcon,
 * are written out by hand, because size would fill in the other side too.
 */
const size = (width: number, height = width) => ({ width, height });
/**
 * One array shared by all the stage icons in SAMPLES, from BookingIcon to Stripping, so a colour
 * added here adds a drawing to each of them. It is only read, never changed, which is what makes
 * the sharing possible.
 */
const stageColors = [
  { color: Colors.sunflowerYellowTwo },
  { color: Colors.whiteTwo },
  { color: Colors.whiteFour },
];
/**
 * Shared by the four timeline icons. The empty object is a sample of its own: it draws the icon
 * with no fill handed over, next to the one with an explicit fill. Leaving it out would drop the
 * default look from the page.
 */
const timelineFills = [{ fill: Colors.sunflowerYellowTwo }, {}];

/** What the screens hand to the icons; the others are drawn as they are. */
const SAMPLES: { [Name in IconName]?: ComponentProps<(typeof Icons)[Name]>[] } = {
  CopyIcon: [
    { fill: '#FD0', ...size(18) },
    { fill: Colors.sunflowerYellow, ...size(28) },
  ],
  ChevronRight: [
    { color: Colors.grayTwo, ...size(20) },
    { color: Colors.warmGrey, ...size(10) },
    { color: Colors.grass, ...size(20) },
  ],
  ArrowRightIcon: [
    { color: Colors.white, ...size(6, 10) },
    { color: Colors.lightBlack, ...size(10, 14) },
    { color: Colors.grass, ...size(12, 16) },
  ],
  CreditIcon: [
    { color: Colors.greenSecondary, ...size(13, 12) },
    { color: Colors.warmGrey, ...size(13, 12) },
    { color: Colors.grassTwo, ...size(20) },
  ],
  ChevronDown: [
    { fill: Colors.grassFive, ...size(20) },
    { fill: Colors.warmGrey, ...size(10, 6) },
    { fill: 'transparent', ...size(20) },
  ],
  Info: [{ fill: Colors.warmGrey, ...size(22, 26) }],
  FromIcon: [{ content: 'FR' }, { content: 'FR', ...size(40) }],
  ToIcon: [{ content: 'TO' }, { content: 'TO', ...size(40) }],
  CallIcon: [size(20), { color: Colors.mediumGreen, ...size(13) }],
  ChatIcon: [size(20)],
  CircleToIcon: [
    { label: 'TO', color: Colors.sunflowerYellowTwo, ...size(24) },
    { label: 'TO', color: Colors.emeraldGreen, titleColor: Colors.white, ...size(32) },
  ],
  CircleFromIcon: [
    { label: 'FR', color: Colors.aquaBlue, ...size(24) },
    { label: 'FR', color: Colors.emeraldGreen, ...size(32) },
  ],
  IndentDownIcon: [
    { color: Colors.grass, width: 14 },
    { color: Colors.grayTwo, width: 14 },
    { color: Colors.gray1, ...size(6, 3) },
    { color: Colors.warmGrey, ...size(16, 8) },
  ],
  IndentUpIcon: [{ color: Colors.grass, width: 14 }],
  ErrorIcon: [size(12), size(16), size(20)],
  EnterLocation: [{ color: Colors.grayTwo, height: 20 }],
  CheckedIcon: [{ fill: Colors.warmGrey }, { width: 14 }],
  TimesRounded: [size(24)],
  Eye: [{ color: Colors.grass, ...size(20) }, size(20), size(20, 12)],
  AccountWarning: [{ height: 36 }, size(30)],
  EditIcon: [
    { color: Colors.emeraldGreen, ...size(12) },
    { color: Colors.blackTwo, ...size(14) },
  ],
  QuestionIcon: [
    { fillBorder: Colors.gray1, ...size(14) },
    { fillBorder: Colors.grassTwo, ...size(14) },
    { fillBorder: Colors.warmGrey, ...size(20) },
  ],
  UserIcon: [{ fill: '#cecece', ...size(12) }],
  LocationThreePathIcon: [{ ...size(20), viewBox: '0 0 20 20' }],
  PhoneRightIcon: [size(20)],
  UserIcon2: [size(20)],
  CaretUpSolidIcon: [
    { fill: Colors.lightBlack, stroke: Colors.lightBlack, strokeWidth: 24 },
    { stroke: Colors.whiteTwo, strokeWidth: 24 },
  ],
  PaperWithPen: [size(32)],
  InfoOutlineIcon: [size(14), { fill: '#FFDB00', ...size(14) }],
  From: [
    { label: 'FR', ...size(22) },
    { label: '2', pinColor: '#FD0', textColor: Colors.text, ...size(22) },
  ],
  NewFromIcon: [{ label: 'FR' }, { label: 'TO', color: '#FD0', textColor: Colors.text }],
  ChatTwoIcon: [{ color: Colors.grassTwo, ...size(20) }],
  VIcon: [{ color: Colors.warmGrey, ...size(20) }],
  XIcon: [
    { mainColor: Colors.grassThree },
    { mainColor: Colors.lightBlack },
    { mainColor: Colors.text },
  ],
  BubleTimeIcon: [size(35, 40), size(54, 60)],
  DisconnectDriver: [size(35, 40), size(54, 60)],
  GoodsIcon: [size(16, 13)],
  PxCancel: [size(36), size(40)],
  RetryBooking: [size(60)],
  CirclePlus: [
    { color: Colors.grass, ...size(22) },
    { fill: Colors.warmGrey, ...size(16) },
  ],
  DustbinLocation: [size(40)],
  X: [
    { fill: Colors.gray1, ...size(12) },
    { fill: Colors.lightBlack, ...size(10) },
    { fill: Colors.gray1, backgroundColor: Colors.dimGray, ...size(10) },
  ],
  Heart: [{ fill: Colors.warmGrey }],
  Note: [size(45), size(30, 50)],
  EdittingBookingIcon: [size(50), size(65), size(70)],
  Download: [{ fill: Colors.grassThree }],
  CalendarTodayIcon: [{ color: Colors.greenSecondary, ...size(20, 22) }, size(20, 22)],
  EmptySearchIcon: [size(82, 64)],
  MaximumCopyIcon: [size(40, 23)],
  ReminderCopyIcon: [size(40, 23)],
  LocationV3: [{ color: Colors.lightGray, ...size(50, 30) }],
  MyLocationDuplicate: [size(30, 40)],
  CSIcon2: [size(19, 24), { fill: Colors.grassFive, ...size(23, 32) }],
  PullTagIcon: [{ fill: Colors.lightBlue, height: 18 }],
  TimelineBookedIcon: timelineFills,
  TimelineDriverDispatchedIcon: timelineFills,
  TimelinePickupIcon: timelineFills,
  TimelineDeliveryIcon: timelineFills,
  TagUser: [{ fill: '#949494', ...size(13, 16) }],
  LocationBadgeStopsCopy: [{ label: 2 }, { label: 12 }],
  GreenArrowDownIcon: [
    { width: 20, rotation: 0 },
    { width: 20, rotation: 180 },
  ],
  PlusIcon: [{ strokeColor: Colors.lightBlack, ...size(20) }],
  MenuReferFriends: [size(24, 20)],
  RightIcon2: [
    { fill: Colors.grassFive, ...size(8, 14) },
    { fill: Colors.warmGrey, ...size(8, 14) },
  ],
  CheckIconGreen: [size(40)],
  CSIcon: [{ height: '100%', style: { transform: [{ scaleX: -1 }] } }],

  MenuIcon: [{}, { fillColor: Colors.lightBlack }],
  ArrowDownIcon: [{ color: Colors.black, ...size(10) }, {}],
  CirclePlusIcon: [{}, { ...size(20), viewBox: '0 0 28 28', fill: Colors.lightBlack }],
  Avatar: [{}, { ...size(10), viewBox: '0 0 16 16' }],
  BusinessCard: [{ width: 20, fill: Colors.warmGrey }],
  Envelope: [{ width: 20, fill: Colors.warmGrey }],
  Home: [{ width: 20, fill: Colors.warmGrey }],
  Search: [{}, { fill: Colors.gray1 }],
  LocationPinPicker: [
    { label: 'FR' },
    {
      label: 'FR',
      isFinish: true,
      pinColor: Colors.emeraldGreen,
      dotColor: Colors.emeraldGreen,
    },
  ],
  LocationPinDestination: [
    { label: 'TO' },
    {
      label: 'TO',
      isFinish: true,
      pinColor: Colors.emeraldGreen,
      dotColor: Colors.emeraldGreen,
      fontColor: '#FFF',
    },
  ],
  Save: [{}, { color: '#40ae29' }],
  BookingIcon: stageColors,
  DispatchIcon: stageColors,
  PickupIcon: stageColors,
  LoadingStageIcon: stageColors,
  MeasureIcon: stageColors,
  ShipIcon: stageColors,
  BerthingStageIcon: stageColors,
  DeliveryStageIcon: stageColors,
  Stripping: stageColors,
  UserLove: [{}, { fill: Colors.grassThree }],
  UserBan: [{}, { fill: Colors.tomato }],
  Truck: [{}, { ...size(22, 15), viewBox: '0 0 19 12' }],
  EmptySavedBooking: [size(79, 64)],
  WalletCashBack: [{ viewBox: '0 0 120 120' }],
  CloseIcon: [{ fill: '#444444' }],
  PinToNumber: [{ number: 2 }, { number: 12 }],
  OutsideMegaZoneIcon: [size(20, 22)],
  Tag: [{}, { ...size(20, 24), viewBox: '0 0 24 20' }],
  Star: [{}, { fill: Colors.whiteTwo }],
  QuickChoiceSelectedIcon: [{}, { isSelected: false }],
  QuickSelectedIcon: [{}, { isSelected: false }],
  ScheduleSelectedIcon: [{}, { isSelected: false }],
  FullDaySelectedIcon: [{}, { isSelected: false, isBeta: true }],
  LongHaulIcon: [{}, { isSelected: false, isBeta: true }],
  TopUpFailedIcon: [size(40)],
};

/**
 * Draws one icon in all its samples on one background. A name missing from SAMPLES falls back to a
 * single empty prop set, so the icon is still drawn once; an empty array would not trigger that
 * fallback and would leave the cell blank. The JSON of the sample serves as the React key, for
 * example {"width":20,"height":20} for size(20). The samples of one icon must therefore differ,
 * since two equal ones would share a key and React would log an error, which the test rejects.
 */
const Cell = ({ name, dark }: { name: IconName; dark?: boolean }) => {
  // The wide type is needed because name is a variable here: TypeScript can't tell that the sample
  // and the component belong to the same icon. Props are checked earlier, in the type of SAMPLES,
  // which ties every key to the props of its own component. That check covers only entries that
  // exist; an icon without an entry gets the empty object, and the compiler doesn't complain if it
  // needs more.
  const Icon: ComponentType<object> = Icons[name];
  return (
    <View
      style={{
        flexDirection: 'row',
        flexWrap: 'wrap',
        alignItems: 'center',
        gap: 8,
        padding: 6,
        flexGrow: 1,
        backgroundColor: dark ? Colors.black4F : Colors.white,
      }}
    >
      {(SAMPLES[name] ?? [{}]).map((sample) => (
        <Icon key={JSON.stringify(sample)} {...sample} />
      ))}
    </View>
  );
};

/**
 * Each box holds the name and two cells, so CopyIcon with its two samples is drawn four times. The
 * second background keeps icons visible whose colour would vanish on the first, such as the white
 * ArrowRightIcon. The testID is the prefix icon_ followed by the exact key of Icons; the test
 * builds the same string, so both must change together. The cast is needed because Object.keys
 * returns plain strings.
 */
export default function IconsPage() {
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {(Object.keys(Icons) as IconName[]).map((name) => (
        <View
          key={name}
          testID={`icon_${name}`}
          style={{ borderWidth: 1, borderColor: Colors.whiteFive, borderRadius: 6, minWidth: 80 }}
        >
          <Text size={9} useRF={false} color={Colors.warmGreyThree} style={{ padding: 4 }}>
            {name}
          </Text>
          <Cell name={name} />
          <Cell name={name} dark />
        </View>
      ))}
    </View>
  );
}
