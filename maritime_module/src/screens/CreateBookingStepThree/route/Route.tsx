/*
 * Draws the journey as a column of stops, four from door to door and three otherwise, with
 * addresses and times from the store. From a door, the first stop is the pickup address, whose
 * time may be editable; otherwise it is the departure port with its closing time. The flag for the
 * date picker is held here because the pickup row raises it and `EditPickupTime`, mounted below
 * the stops, acts on it and lowers it.
 */
import { Icons } from '@common/icons/Icons';
import { FORMAT_TYPE, formatDate } from '@maritime/core/dates';
import { useEditFields } from '@maritime/state/bookingDetail/editHooks';
import { usePickupTime, useRouteAddress, useRouteTime } from '@maritime/state/createBooking/hooks';
import type { LclPortData } from '@maritime/state/createBooking/types';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Section } from '../components/Section';
import { EditPickupTime } from './EditPickupTime';
import { P2DRouteRow, RouteRow, STOP_SIZE } from './RouteRow';

/**
 * The icons share `STOP_SIZE` with the line that `RouteRow` draws beside them, so they fill the
 * space it is given.
 */
const STOP = { width: STOP_SIZE, height: STOP_SIZE };

/**
 * The props that a port's row has in common, ready to be spread into it. A missing port leaves
 * just the word for port as the address; city and link are then undefined, and the row leaves them
 * out.
 */
const portLines = (port?: LclPortData | null) => ({
  address: `${translate('port')} ${port?.portNameId ?? ''}`.trim(),
  cityName: port?.cityName,
  infoLink: port?.infoLink,
  subTitleIcon: <Icons.InfoOutlineIcon />,
});

/** The cargo's way, stop by stop, with the time of each. */
export const Route = () => {
  const { isD2D, departPort, berthingPort, pickUpAddress, destinationAddress } = useRouteAddress();
  const { departTime, berthingTime, finalStopTime, closingTime } = useRouteTime();
  const { isLoadingPickupTime, pickupTimeSelected } = usePickupTime();
  // Decides on the edit icon, on the press handler and on whether the editor is mounted, so the
  // three have to agree.
  const isChangeable = useEditFields().pickupTime;
  const [datePickerVisible, setOpenningDatePicker] = useState(false);
  // Either kind of journey begins with this icon, on the door or on the port.
  const from = <Icons.FromIcon {...STOP} content={translate('FR')} />;

  // The editor is mounted only when the time is editable, loaded and present. During a fetch it is
  // taken away together with any picker it has open, and the pickup row shows a spinner that can't
  // be pressed.
  return (
    <Section title={translate('route')} testID="section_route">
      {isD2D ? (
        <>
          <RouteRow
            isFirst
            mainIcon={from}
            subTitle={translate('doorPickup')}
            address={pickUpAddress?.address}
            datetime={formatDate(pickupTimeSelected, FORMAT_TYPE.HOUR_DATE_FORMAT)}
            isfetching={isLoadingPickupTime}
            icon={isChangeable && <Icons.EditIcon />}
            onPressPickupTime={isChangeable ? () => setOpenningDatePicker(true) : undefined}
          />
          <RouteRow
            {...portLines(departPort)}
            mainIcon={<View style={[styles.dot, styles.departure]} />}
            subTitle={translate('estDeparts')}
            datetime={departTime}
          />
        </>
      ) : (
        <P2DRouteRow
          {...portLines(departPort)}
          mainIcon={from}
          subTitle={translate('closingTime')}
          datetime={closingTime}
          isfetching={isLoadingPickupTime}
        />
      )}
      <RouteRow
        {...portLines(berthingPort)}
        mainIcon={<View style={[styles.dot, styles.berthing]} />}
        subTitle={translate('estBerthing')}
        datetime={berthingTime}
      />
      <RouteRow
        isLast
        mainIcon={<Icons.ToIcon {...STOP} content={translate('TO')} />}
        subTitle={translate('arriveFinalDes')}
        address={destinationAddress?.address}
        datetime={finalStopTime}
      />
      {isChangeable && !isLoadingPickupTime && !!pickupTimeSelected && (
        <EditPickupTime
          datePickerVisible={datePickerVisible}
          setOpenningDatePicker={setOpenningDatePicker}
        />
      )}
    </Section>
  );
};

const styles = StyleSheet.create({
  dot: {
    width: 16,
    height: 16,
    borderWidth: 2,
    borderRadius: 8,
    borderColor: MaritimeColors.white,
  },
  departure: { backgroundColor: '#00B9E6' },
  berthing: { backgroundColor: MaritimeColors.sunflowerYellow },
});
