import type { FieldProps } from '@/components/forms/field';
import { FormPage } from '@/components/forms/form-page/FormPage';
import { FooterView } from '@/components/layout/footer-view';
import { HTMLView, type HTMLViewProps } from '@/components/media/html-view';
import { t } from '@/core/locale';

export interface RegisterViewProps {
  fields: FieldProps[];
  submitting: boolean;
  onSubmit: () => void;
  onLinkPress: HTMLViewProps['onLinkPress'];
}

export function RegisterView({ fields, submitting, onSubmit, onLinkPress }: RegisterViewProps) {
  return (
    <FormPage
      isModal
      fields={fields}
      footer={
        <FooterView
          title={t('screens.register.footerButton.title')}
          disabled={submitting}
          loading={submitting}
          onPress={onSubmit}
        />
      }
    >
      <HTMLView html={t('screens.register.terms')} onLinkPress={onLinkPress} />
    </FormPage>
  );
}
