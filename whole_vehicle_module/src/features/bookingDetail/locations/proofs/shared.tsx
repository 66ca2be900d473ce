/*
 * Holds the props, divider, styles and address helper that the proof sections share.
 */
import { Colors } from '@common/ui/colors';
import type { BookingPhoto } from '@vehicle/core/types';
import { StyleSheet, View } from 'react-native';

export type ProofProps = { position: number; locationCompleted: boolean; isExpanded: boolean };

/**
 * Keeps one entry per photo, with '' for a missing address, so counts and indexes still match the
 * photos.
 */
export const urlsOf = (photos?: BookingPhoto[] | null) =>
  (photos ?? []).map((photo) => photo?.image_url ?? '');

export const Divider = () => <View style={proofStyles.divider} />;

export const proofStyles = StyleSheet.create({
  divider: { height: 1, backgroundColor: Colors.grayBorder },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  title: { flex: 1 },
});
