// Opens the sea-freight module on a seeded shipment in a test, under fake timers:
//
//   const { press, step } = await showShipment('assigned');
import { navigationRef } from '@common/navigation/navigation';
import { App } from '@maritime/App';
import type { NavigationConfig } from '@maritime/core/navigation';
import { fireEvent, screen } from '@testing-library/react-native';
import * as testing from './testing';
import { type ShipmentStep, stepShipment } from './world/shipments/lifecycle';
import { type ShipmentName, seededShipment } from './world/shipments/stories';
import type { Shipment } from './world/shipments/types';

// Loaded now: inside a test it could add no hooks, and would take the fake timers for real ones.
const { openSandbox, renderScreen, settled } = testing;

type Sandbox = ReturnType<typeof openSandbox>['sandbox'];

type Opening = NavigationConfig & {
  /** The push that opens it. */
  event?: string;
  replies?: Sandbox['trouble']['replies'];
  prepare?: (shipment: Shipment, world: Sandbox['world']) => void;
};

export const showShipment = async (name: ShipmentName, opening: Opening = {}) => {
  const { event, replies = [], prepare, ...navigation } = opening;
  const world = openSandbox({ market: 'ID' });
  const { sandbox, store } = world;
  const id = seededShipment(name);
  const shipment = sandbox.world.shipments.get(id) as Shipment;
  prepare?.(shipment, sandbox.world);
  sandbox.trouble.replies = replies;
  const view = await renderScreen(
    <App
      header={{ 'Accept-Language': 'en' }}
      navigationConfig={{ stack: 'Full_receipt', ...navigation }}
      booking={{ booking_id: id }}
      notification={{ object: JSON.stringify({ event }) }}
    />,
  );
  await settled(100);
  // The realtime client connects by timers of its own.
  await settled(10);

  return {
    ...world,
    id,
    shipment,
    view,
    route: () => navigationRef.getCurrentRoute() as { name: string; params?: object },
    state: () => store.getState().maritime,
    overlay: () => store.getState().setting.fullScreenLayout,
    /** By its test id, or else by its text. */
    press: async (what: string, milliseconds = 0) => {
      await fireEvent.press(screen.queryByTestId(what) ?? screen.getByText(what));
      await settled(milliseconds);
    },
    /** Unless told otherwise, it waits for the reload that follows. */
    step: async (step: ShipmentStep, milliseconds = 3000) => {
      stepShipment(sandbox, id, step);
      await settled(milliseconds);
    },
  };
};
