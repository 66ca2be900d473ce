/*
 * Checks the port filter and the grouping by island on three small ports.
 */
import type { Port } from '../../types';
import { filterPorts, groupByIsland } from './islands';

/**
 * The cast lets a port stand with just the fields that the two functions read.
 */
const port = (portName: string, islandId: number) =>
  ({ portName, islandId, islandName: `Island ${islandId}` }) as Port;
const PORTS = [port('Belawan', 2), port('Merak', 1), port('Panjang', 2)];

// Island 2 comes first because Belawan leads the list.
test('ports are found in any letter case, and stand by island in the order of the list', () => {
  expect(filterPorts(PORTS, 'ERA').map(({ portName }) => portName)).toEqual(['Merak']);
  expect(filterPorts([{ ...port('', 1), portName: null }], 'a')).toEqual([]);
  expect(
    groupByIsland(filterPorts(PORTS, '')).map(({ islandId, ports }) => [islandId, ports.length]),
  ).toEqual([
    [2, 2],
    [1, 1],
  ]);
});
