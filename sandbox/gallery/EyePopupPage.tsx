/*
 * Shows the popup that is built from a server's list of items, once in English and once in Thai.
 * An opener stores a name, the name selects the data, and closing empties it. A link tapped in the
 * popup is written on the stage behind.
 */
import type { ServerPopup } from '@common/state/types';
import { EyePopup } from '@common/ui/EyePopup';
import { Text } from '@common/ui/Text';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Stage } from './Stage';

/**
 * The keys serve both as labels of the openers and as values of `name`. The Thai popup has no
 * icon, repeats one text six times for length, and ends with an item whose kind is meant to be
 * unknown.
 */
const POPUPS: Record<string, ServerPopup> = {
  English: {
    icon: 'missing.png',
    popup_items: [
      { item_type: 'es_pe_title', content: 'Service area' },
      {
        item_type: 'es_pe_content',
        content: 'Your pickup lies outside Greater Jakarta. A fee of Rp 50.000 is added.',
        highlight_text: 'Rp 50.000',
        highlight_color: '#FFDD00',
      },
      { item_type: 'es_pe_title', content: 'Waiting time' },
      { item_type: 'es_pe_subtitle', content: 'The first 60 minutes are free' },
      {
        item_type: 'es_pe_content_last',
        content: 'Read the terms of service.',
        link_text: 'terms of service',
      },
    ],
  },
  Thai: {
    popup_items: [
      { item_type: 'vt_fd_title', content: 'บริการเหมารถเต็มวันสำหรับธุรกิจของคุณ' },
      {
        item_type: 'vt_fd_content',
        content: 'คนขับจะอยู่กับคุณตลอดทั้งวัน ภายในพื้นที่ให้บริการที่แสดงบนแผนที่ '.repeat(6),
      },
      { item_type: 'vt_fd_content_small', content: 'หากใช้เวลาเกินกำหนดจะมีค่าบริการเพิ่มเติม' },
      { item_type: 'content_small', content: 'Kind unknown' },
    ],
  },
};

export default function EyePopupPage() {
  const [name, setName] = useState('');
  // Kept apart from `name`, so the last tapped link can still be read after the popup has closed.
  const [tapped, setTapped] = useState('');
  const openers = Object.keys(POPUPS).map((each) => [each, () => setName(each)]);
  return (
    <Stage openers={Object.fromEntries(openers)}>
      <Text style={{ padding: 16 }}>Tapped link: {tapped}</Text>
      {name ? (
        <View style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(0,0,0,0.8)' }]}>
          <EyePopup popup={POPUPS[name]} onClose={() => setName('')} onPressLink={setTapped} />
        </View>
      ) : null}
    </Stage>
  );
}
