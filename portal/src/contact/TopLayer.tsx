/*
 * Shows the contact dialog while the store holds a request, and draws nothing otherwise. The
 * backdrop, the dialog and the error boundary share one `close`, which dispatches to the store; no
 * visibility is kept here, so `Layer` is mounted already visible.
 */
import { useAppDispatch } from '@common/state/store';
import { ContactDialog } from '@common/ui/ContactDialog';
import { PopupBoundary } from '@common/ui/ErrorBoundary';
import type { PortalTextKey } from '../lang';
import { useFleetAndDriver } from '../state/hooks';
import { closeChat } from '../state/serverConfigSlice';
import { translate } from '../translate';
import { Layer } from './Layer';

/** Driver or fleet: the choice for a card's booking that has both. */
export const TopLayer = () => {
  const dispatch = useAppDispatch();
  const request = useFleetAndDriver();
  const close = () => void dispatch(closeChat());

  // This return must stay below the hooks, which have to run at every render.
  if (!request) return null;
  return (
    <PopupBoundary request={request} close={close}>
      <Layer visible onClose={close}>
        <ContactDialog
          booking={request}
          isInbound={false}
          translate={(key) => translate(key as PortalTextKey)}
          setting={{}}
          onClose={close}
          showFleetAndDriver
        />
      </Layer>
    </PopupBoundary>
  );
};
