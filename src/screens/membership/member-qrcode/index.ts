export { MemberQrcodeContainer as MemberQrcodeScreen } from './MemberQrcodeContainer';
