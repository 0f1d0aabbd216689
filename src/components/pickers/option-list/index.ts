export { type Option, OptionList, type OptionListProps } from './OptionList';
export { focusOption, useOptionKeys } from './option-keys';
export { getMaxListHeight } from './styles';
