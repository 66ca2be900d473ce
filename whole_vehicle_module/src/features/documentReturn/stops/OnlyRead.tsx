/*
 * Shows one stop of the open booking in two forms, chosen by `completed`: disabled check boxes
 * before, headed photo sections after. The parts are handed just the position and that flag, and
 * each reads the stop from the store through useStop. Each also decides for itself whether it has
 * anything to show, so the parent only arranges them.
 */
import { CheckBox } from '@common/ui/CheckBox';
import { NormalText } from '@common/ui/Text';
import { formatPriceByCountryV3 } from '@common/utils/formatPrice';
import { formatDayRange } from '@vehicle/booking/dates';
import { useBookingField, useCountryCode } from '@vehicle/booking/hooks/fields';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { getBookingStop, getCPODValueBookingDetail } from '@vehicle/booking/state/getters';
import type { BookingLocation } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { ImageCarousel } from '@vehicle/ui/photos/ImageCarousel';
import { TextWithMore } from '@vehicle/ui/TextWithMore';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldText, Frame, Prefix } from '../Field';

const GREY = '#7b7c7c';

type CompletedProps = {
  title: 'documentHandling' | 'cashOnDelivery';
  /**
   * May be absent, which counts as no photos.
   */
  images: BookingLocation['pod_photos'];
  testID?: string;
  children?: ReactNode;
};

const DocumentReturnCompleted = ({ title, images, testID, children }: CompletedProps) => {
  // The empty array makes flatMap drop a photo that is missing or has no URL, while a URL is kept
  // as one item. Of three photos with one lacking its URL, two are shown and the count says 2.
  const photos = (images ?? []).flatMap((photo) => photo?.image_url || []);
  const count = `${photos.length} ${translate(photos.length > 1 ? 'Photos' : 'Photo')}`;
  return (
    <View>
      <View style={styles.header}>
        <NormalText medium size={14} style={styles.title} testID={testID}>
          {translate(title)}
        </NormalText>
        <NormalText size={14} color={GREY}>
          {count}
        </NormalText>
      </View>
      {children}
      <ImageCarousel images={photos} />
    </View>
  );
};

type StopProps = { position: number; completed: boolean };

/**
 * The stop may be undefined, so callers read its fields with optional chaining or a fallback
 * object.
 */
const useStop = (position: number) =>
  useVehicleSelector((vehicle) => getBookingStop(vehicle, position));

const POD = ({ position, completed }: StopProps) => {
  const stop = useStop(position);
  // Once completed, this section appears whatever need_pod says, with a count of 0 if there are no
  // photos. COD differs: it checks need_cod first in either form.
  if (completed) {
    return (
      <DocumentReturnCompleted
        title="documentHandling"
        images={stop?.pod_photos}
        testID="tv_document_handling"
      />
    );
  }
  return stop?.need_pod ? (
    <CheckBox
      checked
      disabled
      title={translate('documentHandling')}
      disabledTitleStyle={styles.ordered}
      testID="iv_checked_document_handling"
      labelTestID="tv_document_handling"
    />
  ) : null;
};

const COD = ({ position, completed }: StopProps) => {
  const stop = useStop(position);
  // The currency may be empty. The completed line is then trimmed of its leading space, and the
  // frame leaves out its prefix.
  const { currency } = useVehicleSelector((state) => getCPODValueBookingDetail(state, position));
  // useCountryCode is a hook, so it has to run before the early return below; otherwise the number
  // of hooks would change when need_cod does.
  const amount = formatPriceByCountryV3(stop?.cod_invoice_fees, useCountryCode());
  if (!stop?.need_cod) return null;
  return completed ? (
    <DocumentReturnCompleted title="cashOnDelivery" images={stop.cod_photos}>
      <NormalText size={14} style={styles.amount} testID="tv_cod_amount">
        {`${currency} ${amount}`.trim()}
      </NormalText>
    </DocumentReturnCompleted>
  ) : (
    <>
      <CheckBox
        checked
        disabled
        title={translate('cashOnDelivery')}
        disabledTitleStyle={styles.ordered}
      />
      <Frame isEditable={false}>
        {currency ? <Prefix>{currency}</Prefix> : null}
        <FieldText value={amount} testID="tv_cod_amount" />
      </Frame>
    </>
  );
};

const FooterText = ({ position, completed }: StopProps) => {
  // A missing stop becomes an empty object, so it reads as one with nothing ordered.
  const { signature_updated_at: signed, need_pod, need_cod } = useStop(position) ?? {};
  const newGenPod = useBookingField('new_gen_pod');
  const describe = () => {
    // Completion is tested first, so a finished stop never says that proofs are awaited. The
    // signature's time is added only when there is one.
    if (completed) return `${translate('completed')}${signed ? ` ${formatDayRange(signed)}` : ''}`;
    if (need_pod || need_cod) return translate('driverHasNotUploadTheProofs');
    // Under new_gen_pod the text speaks of documents alone, in line with the editor, which offers
    // no cash box there.
    return translate(newGenPod ? 'noDocumentReturn' : 'noDocumentReturnOrCOD');
  };
  return (
    <NormalText size={12} color={GREY} testID="tv_bottom_description">
      {describe()}
    </NormalText>
  );
};

/** What was ordered for a stop of the open booking and, once it is done, the driver's proofs. */
export const OnlyRead = (props: StopProps) => {
  const { position, completed } = props;
  const stop = useStop(position);
  // One note is shown: the document note if it has text, otherwise the cash note.
  const text = stop?.pod_note || stop?.cod_note;
  // Built once and placed by state: above the proofs when the stop is completed, below the ordered
  // items until then.
  const note = text ? <TextWithMore description={text} testID="tv_note" /> : null;
  return (
    <View style={[styles.body, !completed && styles.indented]}>
      {completed && note}
      <POD {...props} />
      <COD {...props} />
      {!completed && note}
      <FooterText {...props} />
    </View>
  );
};

const styles = StyleSheet.create({
  body: { gap: 12 },
  indented: { marginLeft: 34 },
  header: { flexDirection: 'row', gap: 10 },
  title: { flex: 1 },
  ordered: { fontSize: 15, color: GREY },
  amount: { marginTop: 5 },
});
