import AsyncStorage from '@react-native-async-storage/async-storage';

/** Keeps these fields on the device. What an earlier version has left there beside them stays out. */
export const persistence = (key: string, ...fields: string[]) => ({
  key,
  storage: AsyncStorage,
  whitelist: fields,
  migrate: async (kept: object | undefined) =>
    Object.fromEntries(
      Object.entries(kept ?? {}).filter(([field]) => fields.includes(field)),
    ) as never,
});
