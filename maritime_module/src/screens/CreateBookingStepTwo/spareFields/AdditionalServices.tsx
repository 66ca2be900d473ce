/*
 * Lists the services from the server's configuration as tick boxes, bound to one item of the form.
 * A press sends the new list of keys through `useFieldController`, and the boxes are drawn again
 * from the stored value.
 */
import { CheckBox } from '@common/ui/CheckBox';
import { translate } from '@maritime/core/utils';
import { useAdditionalServices } from '@maritime/state/serverConfig/hooks';
import type { AdditionalService } from '@maritime/state/serverConfig/types';
import xor from 'lodash/xor';
import { View } from 'react-native';
import { useFieldController } from '../fields/controllers';
import type { FieldProps } from '../fields/layout';
import { SectionTitle } from '../fields/SectionTitle';

type ServiceItemProps = {
  service: AdditionalService;
  checked: boolean;
  disabled: boolean;
  onPress: () => void;
};

const ServiceItem = ({ service, ...box }: ServiceItemProps) => (
  <CheckBox {...box} title={service.name ?? ''} />
);

/** The item keeps the keys of the services that are ticked. */
export const AdditionalServices = ({ index, editable }: FieldProps) => {
  const services = useAdditionalServices();
  // An item without a stored list counts as having none ticked. `xor` then adds a missing key and
  // removes a present one: with "a" ticked, pressing "b" gives both, and pressing "a" next leaves
  // "b". It returns a new array, so the stored one is not changed.
  const { value = [], onChange } = useFieldController('additionalServices', index);
  return (
    <View>
      <SectionTitle title={translate('additional_service')} optional />
      {services.map((service) => (
        <ServiceItem
          key={service.key}
          service={service}
          checked={value.includes(service.key)}
          disabled={!editable}
          onPress={() => onChange(xor(value, [service.key]))}
        />
      ))}
    </View>
  );
};
