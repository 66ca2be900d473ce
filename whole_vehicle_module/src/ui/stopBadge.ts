import { Colors } from '@common/ui/colors';

/** A lone destination is "TO"; several are counted. */
export const getStopLabel = (position: number, stopCount: number) => {
  if (position === 0) return 'FR';
  return position === 1 && stopCount === 2 ? 'TO' : String(position);
};

/** What `CircleFromIconOrTo` takes. It translates "FR" and "TO" itself. */
export const getIconStyle = ({ label }: { label: string }) => ({
  iconLabel: label,
  labelColor: label === 'FR' ? Colors.white : Colors.lightBlack,
  iconBgColor: label === 'FR' ? Colors.azure : Colors.sunflowerYellow,
  iconTestID: '',
});
