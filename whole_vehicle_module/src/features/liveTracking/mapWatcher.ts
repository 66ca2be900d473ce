/** The live map's background work. The store runs it for as long as the app lives. */
export function* mapWatcher(): Generator {}
