export { EInputAdditionalType, type FormValue, type VeltoFormField, type VeltoFormProps } from './types';
export { VeltoForm } from './VeltoForm';
