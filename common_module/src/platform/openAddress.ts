import { Linking } from 'react-native';

const system = {
  open: (address: string): Promise<unknown> => Linking.openURL(address),
  canOpen: (address: string): Promise<boolean> => Linking.canOpenURL(address),
  openSettings: (): Promise<unknown> => Linking.openSettings(),
};

/** Puts something else in the system's place, wholly or in part. */
export const provideAddressOpener = (other: Partial<typeof system>) => {
  Object.assign(system, other);
};

/** Hands an address ("tel:", "whatsapp:", "https:"...) to the system. False when nothing opens it. */
export const openAddress = async (address: string) => {
  try {
    await system.open(address);
    return true;
  } catch {
    console.warn(`Nothing opens ${address.split(':')[0]}: addresses here`);
    return false;
  }
};

export const canOpenAddress = async (address: string) => {
  try {
    return await system.canOpen(address);
  } catch {
    return false;
  }
};

/** The application's own page in the system settings. A browser has none. */
export const openAppSettings = async () => {
  try {
    await system.openSettings();
  } catch {
    console.warn('The system settings did not open');
  }
};
