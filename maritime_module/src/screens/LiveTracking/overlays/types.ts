import type { Ref } from 'react';
import type { Projection } from '../../../ui/map/legs';

/** What the map asks of the overlay on screen. */
export type OverlayHandle = { resizePolylineIOS: () => void };

export type OverlayProps = { mapRef?: Projection; ref?: Ref<OverlayHandle> };
