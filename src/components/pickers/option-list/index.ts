export { type Option, OptionList, type OptionListProps } from './OptionList';
export { focusOption, useOptionKeyHandlers } from './option-keys';
export { getMaxListHeight } from './styles';
