import { View } from 'react-native';
import { HTMLView } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { color, createStyleFactory } from '@/theme';

/**
 * Greys out the locked benefits, which are the items of unordered lists. Sets the colour on each `li`,
 * because the `li` style would override a colour on the `ul`.
 */
const greyOutLockedBenefits = (html: string) =>
  html.replace(/<ul[\s>][\s\S]*?<\/ul>/g, (list) =>
    list.replaceAll('<li>', `<li style="color: ${color('card.info')}">`),
  );

/**
 * Shows a rank's benefits. Included benefits (`<ol>` items) have a tick, and locked benefits (`<ul>` items)
 * have a lock.
 */
export function RankBenefits({ html }: { html: string }) {
  const { list, item, bullet, tick, lock } = styles();
  return (
    <HTMLView
      html={greyOutLockedBenefits(html)}
      tagsStylesOverride={{ ol: list, ul: list, li: item }}
      renderOlBullet={() => (
        <View style={bullet}>
          <Icon name="IconTick" style={tick} />
        </View>
      )}
      renderUlBullet={() => (
        <View accessible role="img" aria-label={t('screens.customerRanks.lockedBenefit')} style={bullet}>
          <Icon name="IconLock" style={lock} />
        </View>
      )}
    />
  );
}

const styles = createStyleFactory(() => ({
  list: { paddingLeft: 0, marginBottom: 0 },
  item: { marginBottom: 12, color: color('card.title') },
  bullet: { width: 28, height: 18, justifyContent: 'center' },
  tick: { width: 14, height: 14, color: color('primary') },
  lock: { width: 16, height: 16, color: '#b3b3b3' },
}));
