/*
 * Lays out the screen for picking a single driver: a header with a help button, a search field and
 * the list. The route's type sets the title and is handed on to the list, while the search field
 * gets nothing from here.
 */
import { Icons } from '@common/icons/Icons';
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { Header } from '@common/ui/Header';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { spoken } from '@common/ui/spoken';
import { useRoute } from '@react-navigation/native';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import { translate } from '@vehicle/translate';
import { openWebPage } from '@vehicle/ui/dialogs/openWebPage';
import { View } from 'react-native';
import { getCountryCode } from '../createBooking/account/accountRules';
import { List } from './list/List';
import { SearchInput } from './list/SearchInput';
import type { DriverListParams, DriverListType } from './routes';

/**
 * Without a country code the pages of 'id' are taken. The local page goes before the English one,
 * and the result is undefined when neither is there.
 */
const getHelpPage = (state: RootState) => {
  const pages = state.setting.serverConfig.driver_preference_blog_link;
  const page = pages?.[getCountryCode(state) || 'id'];
  return page?.local || page?.en;
};

/**
 * A missing type gets the title for assigning, as does any type but FAVORITE. Without a help page
 * the icon still shows, but a press does nothing.
 */
const HeaderWrap = ({ type }: { type?: DriverListType }) => {
  const helpPage = useAppSelector(getHelpPage);
  return (
    <Header
      title={translate(type === ASSIGN_DRIVER_TYPE.FAVORITE ? 'favoriteDrivers' : 'assignDriver')}
      RightIcon={
        <View accessibilityLabel={spoken('moreInformation')}>
          <Icons.QuestionIcon width={20} height={20} />
        </View>
      }
      onRightIconPress={() => helpPage && openWebPage(helpPage, translate('favoriteBanDriver'))}
    />
  );
};

/** One driver for the booking: a favourite, the last one, or one who is found by his code. */
export const FavoriteOrAssignDriverScreen = () => {
  // Params are undefined when the route was opened without them, hence the optional access.
  const type = (useRoute().params as DriverListParams)?.type;
  return (
    <ScreenWrapper>
      <HeaderWrap type={type} />
      <SearchInput />
      <List type={type} />
    </ScreenWrapper>
  );
};
