/*
 * Renders one of the two ports with the progress line above it, its name and address, and a link
 * to more information if there is one. When the truck stop has proof photos the card can be folded
 * out: folded it shows thumbnails in the footer, unfolded the driver's full upload. Completion
 * colours the line and the card and adds the footer with the time.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import type { TruckingStop } from '@maritime/state/bookingDetail/types';
import type { LclPortData } from '@maritime/state/createBooking/types';
import { translate } from '@maritime/translate';
import { LINE } from '@maritime/ui/booking/AddressField';
import { useOpenWebPage } from '@maritime/ui/LinkedText';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { DriverUpload, DriverUploadImageThumbnail, hasProofPhotos } from '../proofs/DriverUpload';
import { CardFooter, CardRow, type Completion, LocationCard, ProgressLine, useFold } from './parts';

type PortNodeProps = Completion & {
  /**
   * Chooses the colour of the dot beside the address and is part of the test ids, as in port_from
   * and port_to_info.
   */
  type: 'from' | 'to';
  data?: LclPortData | null;
  /**
   * The Locations tab passes this for the departure port only, so the arrival card has nothing to
   * fold out.
   */
  ftlLocationInfo?: TruckingStop | null;
};

/** A port. Where the truck has left the cargo, it folds out to the driver's proof. */
export const PortNodeLocation = ({
  type,
  data,
  isCompleted,
  completedAt,
  ftlLocationInfo,
}: PortNodeProps) => {
  const openWebPage = useOpenWebPage();
  // Called whether or not there is proof, as a hook must be. Without proof the card is not given
  // the fold, so nothing can toggle it.
  const fold = useFold();
  // Governs the chevron, the margin that keeps the title clear of it, and both forms of the proof.
  // The thumbnails also need a completed stage, because they stand in the footer; the unfolded
  // upload does not.
  const hasProof = hasProofPhotos(ftlLocationInfo);
  // A constant of its own keeps its narrowed type inside the press handler, where TypeScript would
  // not keep that of `data?.infoLink`.
  const infoLink = data?.infoLink;
  return (
    <>
      <ProgressLine isCompleted={isCompleted} />
      <LocationCard
        isCompleted={isCompleted}
        fold={hasProof ? fold : undefined}
        testID={`port_${type}`}
      >
        <CardRow
          isFirst
          icon={<Icons.Anchor />}
          style={[styles.title, hasProof && styles.besideChevron]}
        >
          <NormalText size={15} style={styles.text}>
            {`${translate('port')} ${data?.portNameId ?? ''}`}
          </NormalText>
          {!!infoLink && (
            <TouchableOpacity
              accessibilityRole="link"
              accessibilityLabel={spoken('moreInformation')}
              hitSlop={14}
              onPress={() => openWebPage(infoLink)}
              testID={`port_${type}_info`}
            >
              <Icons.InfoOutlineIcon />
            </TouchableOpacity>
          )}
        </CardRow>
        <CardRow icon={<View style={[styles.dot, type === 'from' && styles.departure]} />}>
          <NormalText size={14} style={styles.text}>
            {data?.address}
          </NormalText>
        </CardRow>
        {hasProof && fold.isExpanded && <DriverUpload location={ftlLocationInfo} />}
        {isCompleted && (
          <CardFooter completedAt={completedAt}>
            {hasProof && !fold.isExpanded && (
              <DriverUploadImageThumbnail location={ftlLocationInfo} />
            )}
          </CardFooter>
        )}
      </LocationCard>
    </>
  );
};

/**
 * The yellow of `dot` is the base, and `departure` comes later in the style array to override it.
 * The chevron is positioned absolutely and takes no room, hence the margin in `besideChevron`.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  besideChevron: { marginRight: 30 },
  text: { flexShrink: 1, minHeight: LINE, lineHeight: LINE },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.sunflowerYellow },
  departure: { backgroundColor: Colors.azure },
});
