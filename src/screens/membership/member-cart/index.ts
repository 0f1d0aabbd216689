export { MemberCartContainer as MemberCartScreen } from './MemberCartContainer';
