export { CustomTextInput } from '@/components/forms/custom-text-input';
export { FormInput } from '@/components/forms/form-input';
