/*
 * Renders the shared choice page with the texts of the district selector. The props type omits
 * both texts, so callers supply only the choices, selection and handlers.
 */
import { ChoicePage, type ChoicePageProps } from '@/components/pickers/choice-page/ChoicePage';
import { t } from '@/core/locale';

export type UserPreferDistrictSelectorViewProps = Omit<ChoicePageProps, 'label' | 'submitTitle'>;

export function UserPreferDistrictSelectorView(props: UserPreferDistrictSelectorViewProps) {
  return (
    <ChoicePage
      {...props}
      label={t('screens.userPreferDistrictSelector.label')}
      submitTitle={t('screens.userPreferDistrictSelector.button.submit')}
    />
  );
}
