/*
 * Combines the sample sign-in buttons with the avatar header, so that a developer can sign in and
 * then try the header in one place.
 */
import { AvatarUploadHeader } from '@/components/membership/avatar-upload-header/AvatarUploadHeader';
import { Sample } from '../Sample';
import { SampleCustomers } from '../SampleCustomers';

export const CustomersSection = () => (
  <>
    <Sample name="Sign in as a sample customer (password: shop-server)" style={{ gap: 8 }}>
      <SampleCustomers />
    </Sample>
    <Sample name="AvatarUploadHeader (requires sign-in)">
      <AvatarUploadHeader />
    </Sample>
  </>
);
