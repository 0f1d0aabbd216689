export { SampleCustomers } from './SampleCustomers';
export { TrialSignInScreen } from './TrialSignInScreen';
