/*
 * Lays out the maritime pictures and icons as a wrapping grid of named cells, gathered from three
 * sources: plain image sources, icon components and icons fetched by name. Each source has its own
 * loop because each is drawn differently: through Image, as an element, or by calling getIcon. A
 * cell's ground follows from its name, so PlusIcon gets green, while a name with Plus further in
 * stays on white.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import * as icons from '@maritime/ui/icons';
import { LOOKUP_NAMES } from '@maritime/ui/icons/getIcon';
import { Images } from '@maritime/ui/images';
import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Drawn in white, for a green ground. */
const IS_LIGHT = /^(Plus|Minus|WhiteTick)Icon/;

const Cell = ({ name, children }: { name: string; children: ReactNode }) => (
  <View
    testID={`icon_${name}`}
    style={{
      gap: 6,
      padding: 6,
      borderWidth: 1,
      borderRadius: 6,
      borderColor: Colors.whiteFive,
      backgroundColor: IS_LIGHT.test(name) ? Colors.grass : Colors.white,
    }}
  >
    <NormalText size={9}>{name}</NormalText>
    {children}
  </View>
);

/**
 * getIcon takes a name and is no component, so it is split off here. Everything left in named is
 * rendered as an element, so the icons module may export nothing but components besides it.
 */
const { getIcon, ...named } = icons;

export default function SeaIconsPage() {
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {Object.entries(Images).map(([name, source]) => (
        <Cell key={name} name={name}>
          <Image source={source} resizeMode="contain" />
        </Cell>
      ))}
      {Object.entries(named).map(([name, Icon]) => (
        <Cell key={name} name={name}>
          <Icon />
        </Cell>
      ))}
      {LOOKUP_NAMES.map((name) => (
        <Cell key={name} name={name}>
          {getIcon(name)}
        </Cell>
      ))}
    </View>
  );
}
