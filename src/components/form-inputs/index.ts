export { CustomTextInput } from '@/components/custom-text-input';
export { FormInput } from '@/components/form-input';
