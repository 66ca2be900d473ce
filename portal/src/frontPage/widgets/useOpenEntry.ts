/*
 * Turns a press on a front page card or news item into analytics events and then into a move to
 * another screen. Services are told apart by `data_type`, news by the form of its address. In both
 * cases the reports go out before the navigation starts. The user read by the hook feeds the
 * events, so they describe the account known at the last render.
 */
import { FirebaseTracker } from '@common/analytics/firebaseTracker';
import { useAppNavigation } from '@common/navigation/navigation';
import { isIOS } from '@common/platform/os';
import { checkBpUser } from '@common/state/business';
import type { FrontPageCard, FrontPageNews, UserInfo } from '@common/state/types';
import { isQuelvantropeApp } from '@common/utils/application';
import { useFirstPress } from '@common/utils/useFirstPress';
import { APPSFLYER_EVT, DATA_TYPE, type PortalScreens, STACKS } from '@portal/core/constants';
import { openSeaBooking, openVehicleBooking } from '@portal/core/destinations';
import { PortalHostBridge } from '@portal/core/PortalHostBridge';
import { isDeeplinkOfKarvellon, isLoggedUser } from '@portal/core/utils';
import { useUser } from '@portal/state/hooks';

type Entry = FrontPageCard | FrontPageNews;

const QUIET_MS = 500;

const trackEntry = ({ moe_event }: Entry) => {
  if (moe_event) PortalHostBridge.trackMoengageEvent(moe_event);
};

/**
 * Reports only for an entry that names an event, and only inside the app that `isQuelvantropeApp`
 * recognises. A user without an id is reported with an empty object rather than an undefined
 * `customer_id`.
 */
const trackSecondBrand = ({ appsflyer_event }: Entry, { id }: UserInfo) => {
  if (!appsflyer_event || !isQuelvantropeApp()) return;
  PortalHostBridge.trackAppsFlyerEvent(appsflyer_event, id ? { customer_id: id } : {});
};

/**
 * Spreading `false` adds nothing, so `company_id` appears only for business users and the two
 * flags only on iOS.
 */
const trackBookVehicle = (user: UserInfo) => {
  const isBusiness = checkBpUser(user);
  PortalHostBridge.trackAppsFlyerEvent(APPSFLYER_EVT.NEW_BOOKING_MAIN_SERVICES_BOOK_VEHICLE, {
    customer_type: user.customer_type,
    customer_id: user.id,
    ...(isBusiness && { company_id: user.company?.id }),
    af_country: user.country_code,
    ...(isIOS && { is_logined: isLoggedUser(user), is_company: isBusiness }),
  });
  FirebaseTracker.trackSelectFTLFrontPage();
};

/** What a press on a service or on a piece of news reports, and where it leads. */
export const useOpenEntry = () => {
  const user = useUser();
  const { navigate } = useAppNavigation<PortalScreens>();
  // One guard for each kind: a press on one doesn't hold up another.
  const pressVehicle = useFirstPress(QUIET_MS);
  const pressSea = useFirstPress(QUIET_MS);
  const pressPartLoad = useFirstPress(QUIET_MS);

  const track = (entry: Entry) => {
    trackEntry(entry);
    trackSecondBrand(entry, user);
  };

  // The three known services each run behind their own press guard. Any other card is tracked
  // unguarded, and without a `url` the press ends there.
  const openService = (card: FrontPageCard) => {
    switch (card.data_type) {
      case DATA_TYPE.FTL:
        return pressVehicle(() => {
          trackBookVehicle(user);
          track(card);
          openVehicleBooking();
        });
      case DATA_TYPE.LCL:
        return pressSea(() => {
          track(card);
          openSeaBooking();
        });
      case DATA_TYPE.RAZ:
        return pressPartLoad(() => {
          trackSecondBrand(card, user);
          trackEntry(card);
          PortalHostBridge.navigateToPartialLoad();
        });
      default:
        track(card);
        if (card.url) navigate(STACKS.WEB_VIEW, { uri: card.url });
    }
  };

  // News is tracked even when it has no address. An address that isn't a Karvellon deeplink opens
  // in the web view; a deeplink containing "lcl=true" opens the sea booking, and any other
  // deeplink the vehicle booking.
  const openNews = (entry: FrontPageNews) => {
    const { url } = entry;
    track(entry);
    if (!url) return;
    if (!isDeeplinkOfKarvellon(url)) navigate(STACKS.WEB_VIEW, { uri: url });
    else if (url.includes('lcl=true')) openSeaBooking();
    else openVehicleBooking();
  };

  return { openService, openNews };
};
