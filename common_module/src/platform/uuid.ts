import { uuid } from 'expo';

/** A random one, of version 4. */
export const createUuid = () => uuid.v4();
