import { translate, type VehicleTextKey } from '@vehicle/translate';
import { type ComponentProps, useState } from 'react';
import { Field } from '../Field';

type InputProps = Omit<ComponentProps<typeof Field>, 'placeholder' | 'hasError'> & {
  placeholder: VehicleTextKey;
  forceError?: boolean;
};

/** A field that has to be filled: it says so as soon as it is emptied. */
export const Input = ({ placeholder, forceError, onChangeText, ...field }: InputProps) => {
  const [wasEdited, setWasEdited] = useState(false);
  return (
    <Field
      {...field}
      placeholder={translate(placeholder)}
      hasError={forceError || (wasEdited && !field.value)}
      onChangeText={(text) => {
        setWasEdited(true);
        onChangeText?.(text);
      }}
    />
  );
};
