export { NormalText } from '@common/ui/Text';
