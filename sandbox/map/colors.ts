/*
 * Turns a list of map styles into the flat set of colours the ground is painted with, starting
 * from a copy of the defaults.
 */
import type { MapStyle } from '@common/state/types';

/**
 * No feature maps to the two edge colours, so styles leave them alone.
 */
const DEFAULT_COLORS = {
  landscape: '#f5f4f0',
  town: '#eeece6',
  water: '#c6dfe9',
  park: '#dcebd3',
  road: '#ffffff',
  roadEdge: '#dedbd3',
  highway: '#fbe6ac',
  highwayEdge: '#e8cd85',
};
type Colors = typeof DEFAULT_COLORS;

/** What the provider calls them. */
const FEATURES: Record<string, keyof Colors> = {
  water: 'water',
  landscape: 'landscape',
  'landscape.natural': 'landscape',
  'landscape.man_made': 'town',
  'poi.park': 'park',
  road: 'road',
  'road.highway': 'highway',
};

export const colorsOf = (styles: MapStyle[]): Colors => {
  const colors = { ...DEFAULT_COLORS };
  for (const { featureType, elementType = 'geometry', stylers } of styles) {
    const name = FEATURES[String(featureType)];
    // The first styler with a colour counts; among matching styles the last wins.
    const color = Array.isArray(stylers) && stylers.find((styler) => styler?.color)?.color;
    if (name && color && /^geometry(\.fill)?$/.test(String(elementType))) colors[name] = color;
  }
  return colors;
};
