/*
 * Shows the country picker in three languages, each form with a chosen code and an open state of
 * its own. The button opens the picker, and a choice goes back into the form, where the code is
 * shown.
 */
import { Button } from '@common/ui/Button';
import { CountryPicker } from '@common/ui/CountryPicker';
import { Text } from '@common/ui/Text';
import { useState } from 'react';
import { Specimen } from './Specimen';

/**
 * `code` is the country chosen at the start, not the one of the language: the English form begins
 * with `VN`.
 */
const LANGUAGES = {
  en: { code: 'VN', title: 'Select country', search: 'Search country or code' },
  id: { code: 'ID', title: 'Pilih negara', search: 'Cari negara atau kode' },
  th: { code: 'TH', title: 'เลือกประเทศ', search: 'ค้นหาประเทศหรือรหัส' },
};

const Form = ({ lang }: { lang: keyof typeof LANGUAGES }) => {
  const { title, search, ...texts } = LANGUAGES[lang];
  const [code, setCode] = useState(texts.code);
  const [isOpen, setOpen] = useState(false);
  return (
    <Specimen name={`CountryPicker in "${lang}"`}>
      <Text h5 testID={`chosen_${lang}`} style={{ marginBottom: 8 }}>
        {code}
      </Text>
      <Button
        btnType="secondary"
        size="sm"
        title={title}
        onPress={() => setOpen(true)}
        testID={`open_${lang}`}
      />
      <CountryPicker
        lang={lang}
        selectedCode={code}
        visible={isOpen}
        navTitle={title}
        searchPlaceHolder={search}
        onCloseModal={() => setOpen(false)}
        onSelectDialCode={(country) => {
          // Visibility follows `isOpen` alone, so a choice has to close the picker as well as
          // store the code.
          setCode(country.code);
          setOpen(false);
        }}
      />
    </Specimen>
  );
};

export default function CountryPickerPage() {
  return (
    <>
      <Form lang="en" />
      <Form lang="id" />
      <Form lang="th" />
    </>
  );
}
