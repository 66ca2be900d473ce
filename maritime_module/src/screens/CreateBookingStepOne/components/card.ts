import { Colors } from '@common/ui/colors';
import { shadowStyle } from '@common/ui/sizes';

const plain = { borderRadius: 8, backgroundColor: Colors.white, ...shadowStyle.ELEVATION_3 };

/** The white cards of the sheet. */
export const card = { plain, below: { ...plain, marginTop: 8 } };
