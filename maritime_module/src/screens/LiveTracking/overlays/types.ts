import type { Projection } from '@maritime/ui/map/legs';
import type { Ref } from 'react';

/** What the map asks of the overlay on screen. */
export type OverlayHandle = { resizePolylineIOS: () => void };

export type OverlayProps = { mapRef?: Projection; ref?: Ref<OverlayHandle> };
