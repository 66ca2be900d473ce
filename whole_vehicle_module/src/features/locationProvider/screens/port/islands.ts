/*
 * Narrows a list of ports by name and gathers them by island, without changing the list passed in.
 */
import type { Port } from '../../types';

export type IslandGroup = Pick<Port, 'islandId' | 'islandName'> & {
  ports: Port[];
  defaultExpanded: boolean;
};

/**
 * A port without a name counts as an empty one, so just an empty text keeps it; that text keeps
 * every port.
 */
export const filterPorts = (ports: Port[], text: string) =>
  ports.filter(({ portName }) => (portName ?? '').toLowerCase().includes(text.toLowerCase()));

/** In the order in which the islands first occur. */
export const groupByIsland = (ports: Port[]) => {
  // A Map iterates in insertion order, which gives the groups theirs.
  const islands = new Map<Port['islandId'], IslandGroup>();
  for (const port of ports) {
    const { islandId, islandName } = port;
    const island = islands.get(islandId);
    if (island) island.ports.push(port);
    else islands.set(islandId, { islandId, islandName, ports: [port], defaultExpanded: true });
  }
  return [...islands.values()];
};
