/*
 * Renders the heading block of one add-on section: its title, parent title, description and
 * required label. When the section has an error, the block also becomes an alert with a caution
 * icon, and the same texts are joined into one string for the announcement.
 */
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { Announcement } from '@/components/layout/text/Announcement';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { getRequiredLabelText, ProductAddonsRequiredLabel } from './ProductAddonsRequiredLabel';
import { headerStyles } from './styles';
import type { AddonSection } from './types';

type HeaderProps = Pick<
  AddonSection,
  'title' | 'description' | 'parentTitle' | 'required' | 'requiredLabel' | 'error'
>;

export function ProductAddonsSectionHeader({
  description,
  parentTitle,
  required,
  requiredLabel,
  error,
  ...section
}: HeaderProps) {
  // Only a missing title falls back to the default text. An empty string is kept, so a section
  // whose title is blank shows no heading.
  const title = section.title ?? t('screens.productDetail.addons.title');
  if (!title && !description && !parentTitle) return null;
  const sheet = headerStyles(error);
  // Absent and empty texts are filtered out before joining, so the announcement has no stray
  // commas.
  const spokenTexts = [
    title,
    parentTitle,
    description,
    requiredLabel && getRequiredLabelText(requiredLabel, 'header'),
  ];
  return (
    <View style={sheet.container} role={error ? 'alert' : undefined}>
      {error && <Announcement>{spokenTexts.filter(Boolean).join(', ')}</Announcement>}
      {error && <Icon name="IconCaution" width={18} height={18} style={sheet.cautionIcon} />}
      <View style={sheet.textColumn}>
        {title ? (
          <Text role="heading" aria-level={2} style={sheet.title}>
            {required ? `${title}*` : title}
          </Text>
        ) : null}
        {parentTitle ? <Text style={sheet.subtitle}>{parentTitle}</Text> : null}
        {description ? <Text style={sheet.subtitle}>{description}</Text> : null}
      </View>
      {requiredLabel && <ProductAddonsRequiredLabel requiredLabel={requiredLabel} position="header" />}
    </View>
  );
}
