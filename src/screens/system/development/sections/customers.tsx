import { Sample } from '../Sample';
import { SampleCustomers } from '../SampleCustomers';

export const Customers = () => (
  <Sample name="Signs in; the password of all is shop-server" style={{ gap: 8 }}>
    <SampleCustomers />
  </Sample>
);
