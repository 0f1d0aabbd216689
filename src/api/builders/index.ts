/** Every parameter builder under its name. */
export * from './addresses';
export * from './cart';
export * from './checkout';
export * from './coupons';
export * from './loyalty';
export * from './orders';
export * from './products';
export * from './shipments';
export * from './taxonomy';
