/**
 * The services of the application by name, for the rooms above. Services import each other's modules, and so
 * does what the first screen waits for: this list loads all of them.
 */
export { ApiService } from '@/api/client';
export { ApiParamsService } from '@/api/params';
export { Locale } from '@/core/locale';
export { OrderMethodService } from '@/core/order-method';
export { SystemSettingService } from '@/core/settings';
export { AccountService } from './account-service';
export { AddressService } from './address-service';
export { AnalyticsService } from './analytics-service';
export { CacheChecksumService } from './cache-checksum-service';
export { CartService } from './cart-service';
export { CheckoutService } from './checkout-service';
export { CountryService } from './country-service';
export { FirebaseAnalyticsService } from './firebase-analytics-service';
export { GeoDistanceCalculator } from './geo-distance-calculator';
export { GoogleMapsService } from './google-maps-service';
export { MetricsService } from './metrics-service';
export { NavigatorService } from './navigator-service';
export { PhoneService } from './phone-service';
export { PriceFormatService } from './price-format-service';
export { PushNotificationManager } from './push-notification-manager';
