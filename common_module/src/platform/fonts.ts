import { FONTS } from '@common/ui/fonts';
import { loadAsync } from 'expo-font';

/** Texts show in the system's font until these are there. */
export const loadFonts = () =>
  loadAsync({
    [FONTS.REGULAR]: require('@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf'),
    [FONTS.MEDIUM]: require('@expo-google-fonts/roboto/500Medium/Roboto_500Medium.ttf'),
    [FONTS.BOLD]: require('@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf'),
    [FONTS.ITALIC]: require('@expo-google-fonts/roboto/400Regular_Italic/Roboto_400Regular_Italic.ttf'),
  }).catch(() => {});
