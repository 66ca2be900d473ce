/*
 * Shows the rows of the vehicle kit side by side, grouped into a named specimen per component and
 * drawn in several states such as checked, disabled or forced colours. The texts are chosen once
 * from the page address, and state on the page feeds the interactive rows, so tapping or typing
 * redraws the rows that share a value. Handlers with nothing to show get a shared empty function.
 * Nothing is stored, so leaving the page resets it.
 */
import { Colors } from '@common/ui/colors';
import { query } from '@sandbox/browser/address';
import {
  RowWithCheckBox,
  RowWithCounter,
  RowWithNoteMultipleLine,
  RowWithNoteSingeLine,
  RowWithPriceInput,
  RowWithRightArrow,
  styles,
} from '@vehicle/ui/rows';
import { useState } from 'react';
import { View } from 'react-native';
import { Specimen } from './Specimen';

const ENGLISH = {
  service: 'Extra helper',
  description: 'Helps to load and unload at every stop',
  note: 'Floor, gate, whom to ask for',
  cap: 'The maximum is ₱ 20,000',
};

/**
 * The keys are the values that `lang` may have in the address. The texts here are longer than the
 * English ones, which puts more strain on wrapping and on the space left for prices and icons.
 */
const TEXTS: Record<string, typeof ENGLISH> = {
  th: {
    service: 'คนขับช่วยยกของขึ้นและลงจากรถพร้อมผู้ช่วยเพิ่มอีกหนึ่งคน',
    description: 'ช่วยขนสินค้าขึ้นลงทุกจุดจอด ไม่รวมการยกของขึ้นบันไดเกินสามชั้น',
    note: 'ชั้น ประตู และชื่อผู้ติดต่อที่จุดรับสินค้า',
    cap: 'จำนวนเงินสูงสุดที่เรียกเก็บปลายทางได้คือ ฿ 20,000 ต่อการจองหนึ่งครั้ง',
  },
  id: {
    service: 'Layanan pengemudi membantu bongkar muat barang bersama satu kenek tambahan',
    description: 'Membantu di setiap titik pemberhentian, tidak termasuk mengangkat lewat tangga',
    note: 'Lantai, gerbang, dan nama orang yang harus dihubungi',
    cap: 'Jumlah maksimum yang dapat ditagihkan adalah Rp 20.000.000 untuk setiap pemesanan',
  },
};
/**
 * Runs once, when the module is loaded, so another language needs a reload. With `?lang=th` the
 * Thai texts are taken; without `lang`, or with a code that has no entry such as `en`, the lookup
 * is undefined and English is used.
 */
const { service, description, note, cap } = TEXTS[query.get('lang') ?? ''] ?? ENGLISH;

const nothing = () => {};

export default function VehicleRowsPage() {
  const [isChecked, setChecked] = useState(true);
  const [amount, setAmount] = useState(1);
  const [text, setText] = useState('');
  const [lines, setLines] = useState('');
  // Spread into three rows, which therefore tick and untick together. The row titled "Required"
  // stays out of it and is fixed as unchecked.
  const checked = { title: service, isChecked, onPressRow: () => setChecked(!isChecked) };
  const counted = {
    title: service,
    price: '+ 150,000',
    selectedAmount: amount,
    // Both counter rows show this one amount. The handlers set no limits themselves: the maximum
    // of 3 is a prop of the first row.
    inscreaseAmount: () => setAmount(amount + 1),
    descreaseAmount: () => setAmount(amount - 1),
  };

  return (
    <View style={{ marginHorizontal: -16 }}>
      <Specimen name="RowWithCheckBox">
        <RowWithCheckBox
          {...checked}
          touchRow
          description={description}
          price="+ 150,000"
          onPressEyeIcon={nothing}
        />
        <RowWithCheckBox {...checked} wrapperStyle={styles.separate} />
        <RowWithCheckBox {...checked} disableCheckBox disableInEditMode price="+ 90,000" />
        <RowWithCheckBox
          title="Required"
          isChecked={false}
          forceBorderColor={Colors.red_f04533}
          forceBgColor={Colors.pink_feeceb}
        />
      </Specimen>
      <Specimen name="RowWithCounter">
        <RowWithCounter {...counted} maximum={3} onPressEyeIcon={nothing} />
        <RowWithCounter {...counted} disabled disableInEditMode description={description} />
      </Specimen>
      <Specimen name="RowWithRightArrow">
        <RowWithRightArrow
          title={service}
          price="+ 150,000"
          onPressEyeIcon={nothing}
          iconLabel={description}
        />
        <RowWithRightArrow title="Days" iconLabel="3" mediumRightText />
        <RowWithRightArrow
          title="Arrival"
          iconLabel="Tomorrow"
          iconLabelColor={Colors.warmGrey}
          hideArrow
          disableInEditMode
        />
      </Specimen>
      <View style={{ paddingHorizontal: 15 }}>
        <Specimen name="RowWithNoteSingeLine">
          <RowWithNoteSingeLine
            title={service}
            description={description}
            placeHolder={note}
            value={text}
            onChangeText={setText}
            onPressEyeIcon={nothing}
            maxCap={cap}
            testID="edt_note"
          />
        </Specimen>
        <Specimen name="RowWithNoteMultipleLine">
          <RowWithNoteMultipleLine
            title={service}
            placeHolder={note}
            value={lines}
            onChangeText={setLines}
          />
          <RowWithNoteMultipleLine title="Filled" value={`${description}\n${note}\n${cap}`} />
        </Specimen>
        <Specimen name="RowWithPriceInput">
          <RowWithPriceInput title="Toll" placeHolder="0" onPressEyeIcon={nothing} />
          <RowWithPriceInput title="Parking" defaultPrice={2500000} />
        </Specimen>
      </View>
    </View>
  );
}
