import { SampleCustomers } from '@/screens/sign-in/trial-sign-in';
import { Sample } from '../Sample';

export const Customers = () => (
  <Sample name="Signs in; the password of all is shop-server" style={{ gap: 8 }}>
    <SampleCustomers />
  </Sample>
);
