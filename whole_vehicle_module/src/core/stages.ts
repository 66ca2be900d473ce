import { translate } from '@vehicle/translate';
import { FTL_STAGES_KEY } from './enums';

const STAGE_KEYS = { ...FTL_STAGES_KEY, SUBMITTING_EDIT: 'bookingStatus.submittingEdits' } as const;
export type FtlStage = keyof typeof STAGE_KEYS;

/** Every stage's text in the language of this moment: compare with a fresh one. */
export const getFTLStage = () =>
  Object.fromEntries(
    Object.entries(STAGE_KEYS).map(([stage, key]) => [stage, translate(key)]),
  ) as Record<FtlStage, string>;
