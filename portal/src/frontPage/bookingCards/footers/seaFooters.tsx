/*
 * Renders the footers for sea freight: one with the ship, one for inland transport and one with
 * the depot's contact. They share the Frame from parts; the first two also show the operator and a
 * support button, while the depot footer offers a call instead. The texts arrive ready in info,
 * and an empty one drops its line.
 */
import { onDialCall } from '@common/host/calls';
import { commonTranslate } from '@common/i18n/translate';
import { Icons } from '@common/icons/Icons';
import { Modules } from '@common/navigation/routes';
import { Colors } from '@common/ui/colors';
import { copyAndTell } from '@common/ui/copyAndTell';
import { spoken } from '@common/ui/spoken';
import { Touchable } from '@common/ui/Touchable';
import { joined, openCSSupportPopup } from '@portal/core/utils';
import { translate } from '@portal/translate';
import { FooterLine, Frame, RoundButton, Row } from './parts';

/**
 * A fixed name that goes through no translation; only the word before it is translated.
 */
const CARRIER = 'VESK';

const Operator = () => (
  <FooterLine medium>{joined([translate('operator'), CARRIER], ': ')}</FooterLine>
);

const SupportButton = () => (
  <RoundButton
    label={translate('customerSupport')}
    onPress={openCSSupportPopup}
    testID="btn_card_support"
  >
    <Icons.ContactCs />
  </RoundButton>
);

/**
 * With an empty value, && passes on '' instead of the labelled text, and FooterLine then draws
 * nothing. So a ship without a name does not leave a bare label behind.
 */
export const Vessel = ({ info }: { info: { vesselInfo: string; vesselName: string } }) => (
  <Frame buttons={<SupportButton />} testID="footer_vessel">
    <Operator />
    <FooterLine>{info.vesselInfo && `${translate('shipID')}: ${info.vesselInfo}`}</FooterLine>
    <FooterLine>{info.vesselName && `${translate('shipName')}: ${info.vesselName}`}</FooterLine>
  </Frame>
);

export const Ground = () => (
  <Frame buttons={<SupportButton />} testID="footer_ground">
    <Operator />
    <Row>
      <Icons.Truck />
      <FooterLine>{translate('groundServices')}</FooterLine>
    </Row>
  </Frame>
);

type DepotContactProps = { info: { firstText: string; secondText: string; phone: string } };

/**
 * The phone number decides how much is shown: if it is empty, the round button, the number and the
 * copy icon all go. The copy icon's left hitSlop of 6 equals the gap in Row, so its touch area
 * ends where the number begins.
 */
export const DepotContact = ({ info: { firstText, secondText, phone } }: DepotContactProps) => {
  // Shared by the round button and the number itself, so both dial the same way.
  const dial = () => onDialCall(phone);
  // The contact's name is part of the spoken label, so a screen reader tells who will be called.
  const callButton = (
    <RoundButton
      label={joined([commonTranslate(Modules.CUSTOMER_APP, 'textCall'), secondText], ', ')}
      onPress={dial}
      testID="btn_depot_call"
    >
      <Icons.WhatsAppBig />
    </RoundButton>
  );
  return (
    <Frame buttons={phone ? callButton : null} testID="footer_depot">
      <FooterLine medium>{joined([translate('depot'), firstText])}</FooterLine>
      <FooterLine>{secondText}</FooterLine>
      {phone ? (
        <Row>
          <Touchable onPress={dial}>
            <FooterLine>{phone}</FooterLine>
          </Touchable>
          <Touchable
            onPress={() => copyAndTell(phone, translate('copied'))}
            accessibilityLabel={`${spoken('copy')} ${phone}`}
            hitSlop={{ top: 12, bottom: 12, left: 6, right: 16 }}
            testID="btn_depot_copy"
          >
            <Icons.CopyIcon fill={Colors.yellowChat} />
          </Touchable>
        </Row>
      ) : null}
    </Frame>
  );
};
