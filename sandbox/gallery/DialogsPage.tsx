/*
 * Shows the dialogs and the error message over a stage with one opener for each kind. A single
 * string says what is open, so there is never more than one at a time, and every button and
 * backdrop empties it again.
 */
import { DialogV1 } from '@common/ui/DialogV1';
import { DialogV2 } from '@common/ui/DialogV2';
import { DialogV3 } from '@common/ui/DialogV3';
import { ErrorHandler } from '@common/ui/ErrorHandler';
import { useState } from 'react';
import { Stage } from './Stage';

/**
 * The order counts, as the texts are taken by position: title, description, left button, right
 * button.
 */
const TEXTS = {
  en: ['Cancel this booking?', 'The driver is on the way. A fee may apply.', 'Keep', 'Cancel it'],
  th: [
    'คุณต้องการยกเลิกการจองนี้ใช่หรือไม่',
    'คนขับกำลังเดินทางไปยังจุดรับสินค้าแล้ว หากยกเลิกในขณะนี้อาจมีค่าธรรมเนียมการยกเลิก',
    'ย้อนกลับไปหน้าก่อนหน้า',
    'ยืนยันการยกเลิกการจอง',
  ],
  id: [
    'Apakah Anda yakin ingin membatalkan pemesanan ini?',
    'Pengemudi sedang dalam perjalanan menuju lokasi penjemputan. Biaya pembatalan mungkin berlaku.',
    'Kembali ke pemesanan',
    'Batalkan pemesanan sekarang',
  ],
};

export default function DialogsPage() {
  const [open, setOpen] = useState('');
  const close = () => setOpen('');
  const kinds = ['V1 en', 'V1 th', 'V1 id', 'V2 en', 'V2 th', 'V3 en', 'V3 th', 'Error', 'Long'];
  // `V2 th` gives the kind `V2` and the language `th`. `Error` has no second word and falls back
  // to `en`; the empty string matches no kind, so everything is closed.
  const [kind, language] = open.split(' ');
  const [title, description, left, right] = TEXTS[(language ?? 'en') as 'en'];
  const shared = { title, description, onLeftBtnPress: close, onRightBtnPress: close };
  // `Long` joins 14 copies of the Indonesian description, to show a message far longer than usual;
  // `Error` shows it once.
  return (
    <Stage openers={Object.fromEntries(kinds.map((each) => [each, () => setOpen(each)]))}>
      <DialogV1
        {...shared}
        isVisible={kind === 'V1'}
        leftButtonTitle={left}
        rightButtonTitle={right}
        onBackdropPress={close}
        onRequestClose={close}
      />
      <DialogV2 {...shared} isVisible={kind === 'V2'} onBackdropPress={close} />
      <DialogV3
        title={title}
        description={description}
        buttonTitle={left}
        onButtonPress={close}
        isVisible={kind === 'V3'}
        onBackdropPress={close}
      />
      {(kind === 'Error' || kind === 'Long') && (
        <ErrorHandler
          message={Array(kind === 'Long' ? 14 : 1)
            .fill(TEXTS.id[1])
            .join(' ')}
          onClose={close}
        />
      )}
    </Stage>
  );
}
