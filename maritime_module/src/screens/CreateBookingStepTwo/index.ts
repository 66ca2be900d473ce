// The step, and the fields of a package. Those in spareFields/ are on no card at present.

export { AddNewButton } from './AddNewButton';
export { BookingStepTwo as CreateBookingStepTwo } from './BookingStepTwo';
export { Description } from './fields/Description';
export { HandlingUnit } from './fields/HandlingUnit';
export { ItemDimension } from './fields/ItemDimension';
export { GoodItem } from './GoodItem';
export { AdditionalServices } from './spareFields/AdditionalServices';
export { TotalWeightCalculator } from './spareFields/TotalWeightCalculator';
export { TransportMode } from './spareFields/TransportMode';
export { UnitQuantity } from './spareFields/UnitQuantity';
