export { getIcon, Icon, type IconProps, iconExists } from './Icon';
