/**
 * Exports all services. Importing this file loads every service, so services and start-up code import
 * individual modules instead.
 */
export { ApiService } from '@/api/client';
export { ApiParamsService } from '@/api/params';
export { Locale } from '@/core/locale';
export { OrderMethodService } from '@/core/order-method';
export { SystemSettingService } from '@/core/settings';
export { AccountService } from './account/account-service';
export { SocialLoginService } from './account/social-login-service';
export { AddressService } from './address/address-service';
export { CountryService } from './address/country-service';
export { GeoDistanceCalculator } from './address/geo-distance-calculator';
export { GoogleMapsService } from './address/google-maps-service';
export { PhoneService } from './address/phone-service';
export { AnalyticsService } from './analytics/analytics-service';
export { FirebaseAnalyticsService } from './analytics/firebase-analytics-service';
export { MetricsService } from './analytics/metrics-service';
export { CartService } from './cart/cart-service';
export { CheckoutService } from './checkout/checkout-service';
export { NavigatorService } from './linking/navigator-service';
export { OrderService } from './orders/order-service';
export { PaymentService } from './payment/payment-service';
export { PriceFormatService } from './price-format-service';
export { CacheChecksumService } from './system/cache-checksum-service';
export { PushNotificationManager } from './system/push-notification-manager';
