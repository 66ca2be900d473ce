/*
 * Decides what a stop shows about cash and documents: expandable photo sections, a row that opens
 * the document return screen, or nothing. The completion of the booking and that of the stop are
 * separate inputs. The first chooses between photos and the row, the second sets what is enough
 * for the row to appear.
 */
import { Icons } from '@common/icons/Icons';
import { openRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { NormalText } from '@common/ui/Text';
import { formatPriceByCountryV2 } from '@common/utils/formatPrice';
import { useCountryCode } from '@vehicle/booking/hooks/fields';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { getBookingCompletedAt, getCPODValueBookingDetail } from '@vehicle/booking/state/getters';
import type { BookingPhoto } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { useStopField } from '../useStopField';
import { ExpandablePhotoSection } from './ExpandablePhotoSection';
import { Divider, type ProofProps, proofStyles, urlsOf } from './shared';

/**
 * Draws nothing without photos, so it can be rendered for a stop that only needed cash.
 */
const POD = ({ podPhotos }: { podPhotos: BookingPhoto[] | null }) => (
  <ExpandablePhotoSection title={translate('POD')} images={urlsOf(podPhotos)} />
);

const COD = ({ position }: { position: number }) => {
  const photos = useStopField(position, 'cod_photos');
  const country = useCountryCode();
  // shallowEqual compares the result field by field, so a new object with the same currency, fees
  // and note causes no redraw.
  const { currency, codInvoiceFees, codNote } = useVehicleSelector(
    (vehicle) => getCPODValueBookingDetail(vehicle, position),
    shallowEqual,
  );
  // The amount and the note travel inside the photo section, so they are seen only when there are
  // cash photos and the section is open.
  return (
    <ExpandablePhotoSection
      title={translate('cashOnDelivery')}
      images={urlsOf(photos)}
      additionalContent={
        <View style={styles.cash}>
          <NormalText
            size={12}
          >{`${currency} ${formatPriceByCountryV2(codInvoiceFees, country)}`}</NormalText>
          {codNote ? <NormalText size={12}>{codNote}</NormalText> : null}
        </View>
      }
    />
  );
};

const openDocumentReturn = () =>
  openRoute(Modules.DOCUMENT_RETURN, { navigateFromDetail: true, mode: 'view' });

/** Cash and documents of a stop: their photos once the booking is completed, until then a link. */
export const CODandPOD = ({ position, locationCompleted, isExpanded }: ProofProps) => {
  const podPhotos = useStopField(position, 'pod_photos');
  const needsCash = useStopField(position, 'need_cod');
  const needsDocuments = useStopField(position, 'need_pod');
  // Zero counts as not completed.
  const isBookingCompleted = useVehicleSelector(getBookingCompletedAt) > 0;
  if (locationCompleted && !isExpanded) return null;

  // A need for cash is enough by itself, whereas documents count only once there is a photo of
  // them.
  const hasProof = Boolean(podPhotos?.length || needsCash);
  if (isBookingCompleted && hasProof) {
    return (
      <>
        <POD podPhotos={podPhotos} />
        {needsCash && <COD position={position} />}
      </>
    );
  }
  // A stop still ahead needs just a requirement, a completed one needs proof. With need_pod set,
  // no cash and no photos, the row shows before the stop is completed and goes afterwards.
  if (!(locationCompleted ? hasProof : needsCash || needsDocuments)) return null;
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={openDocumentReturn}
        style={proofStyles.titleRow}
        testID="tv_document_return"
      >
        <NormalText size={12} medium style={proofStyles.title}>
          {translate(needsCash ? 'documentReturn/COD' : 'POD')}
        </NormalText>
        <Icons.ChevronRight />
      </TouchableOpacity>
      {isExpanded && <Divider />}
    </>
  );
};

const styles = StyleSheet.create({ cash: { gap: 4, marginTop: 4 } });
