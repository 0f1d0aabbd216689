export { LanguagePickerContainer as LanguagePickerScreen } from './LanguagePickerContainer';
