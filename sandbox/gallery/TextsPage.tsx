/*
 * Shows the text component in each size step and weight. Both are boolean props, so each name is
 * turned into a prop by a computed key: 'h1' becomes h1={true}.
 */
import { Text } from '@common/ui/Text';
import { Specimen } from './Specimen';

const STEPS = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'h7', 'h8'] as const;
/**
 * These are all drawn at size 16, so that only the weight or slant differs between lines.
 */
const WEIGHTS = ['regular', 'medium', 'bold', 'italic'] as const;

export default function TextsPage() {
  return (
    <>
      <Specimen name="Steps">
        {STEPS.map((step) => (
          <Text key={step} {...{ [step]: true }}>
            {step} Book a van, บางกอก
          </Text>
        ))}
      </Specimen>
      <Specimen name="Weights">
        {WEIGHTS.map((weight) => (
          <Text key={weight} size={16} {...{ [weight]: true }}>
            {weight} Pickup in 20 minutes
          </Text>
        ))}
      </Specimen>
    </>
  );
}
