import { CouponListWidget } from '../../widgets/coupon-list/CouponListWidget';
import { ReservationListWidget } from '../../widgets/reservation-list/ReservationListWidget';
import { StoreBrandLogoListWidget } from '../../widgets/store-brand-logo-list/StoreBrandLogoListWidget';
import type { TemplateProps } from '../types';
import { TemplateMembershipCard } from './TemplateMembershipCard';
import { TemplateText } from './TemplateText';

/** Renders the templates that `LazyTemplate` loads on demand. */
export function renderTemplate(props: TemplateProps) {
  const { template, name: title, configOptions, isActive } = props;
  switch (template) {
    case 'Text':
      return <TemplateText {...props} />;
    case 'MembershipCard':
      return <TemplateMembershipCard {...props} />;
    case 'CouponList':
      return <CouponListWidget title={title} configOptions={configOptions} isActive={isActive} />;
    case 'ReservationList':
      return <ReservationListWidget title={title} configOptions={configOptions} />;
    case 'StoreBrandLogoList':
      return <StoreBrandLogoListWidget title={title} configOptions={configOptions} />;
    default:
      return null;
  }
}
