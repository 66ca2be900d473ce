import { Button } from '@common/ui/Button';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { Specimen } from './Specimen';

export default function ControlsPage() {
  return (
    <>
      {(['primary', 'secondary', 'error', undefined] as const).map((btnType) => (
        <Specimen key={btnType ?? 'none'} name={`Button ${btnType ?? 'without a type'}`}>
          <Button
            btnType={btnType}
            size="lg"
            title="Book now"
            containerStyle={{ marginBottom: 8 }}
          />
          <Button
            btnType={btnType}
            size="md"
            title="Not yet"
            disabled
            containerStyle={{ marginBottom: 8 }}
          />
          <Button btnType={btnType} size="sm" title="Wait" loading />
        </Specimen>
      ))}
      <Specimen name="Touchable">
        <Touchable style={{ padding: 16, backgroundColor: '#eee' }}>
          <Text>Press me</Text>
        </Touchable>
      </Specimen>
    </>
  );
}
