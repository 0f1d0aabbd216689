export { FooterView, type FooterViewProps } from './FooterView';
