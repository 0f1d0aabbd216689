import { AvatarUploadHeader } from '@/components/membership/avatar-upload-header/AvatarUploadHeader';
import { Sample } from '../Sample';
import { SampleCustomers } from '../SampleCustomers';

export const Customers = () => (
  <>
    <Sample name="Signs in; the password of all is shop-server" style={{ gap: 8 }}>
      <SampleCustomers />
    </Sample>
    <Sample name="AvatarUploadHeader: sign in first">
      <AvatarUploadHeader />
    </Sample>
  </>
);
