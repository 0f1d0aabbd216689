import { View } from 'react-native';
import { HTMLView } from '@/components/media/html-view';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import { color, createStyleFactory } from '@/theme';

/** List items take their colour from their own tag, so those of a locked list are marked one by one. */
const greyOutLocked = (html: string) =>
  html.replace(/<ul[\s>][\s\S]*?<\/ul>/g, (list) =>
    list.replaceAll('<li>', `<li style="color: ${color('card.info')}">`),
  );

/** A rank's benefits: the items of ordered lists with a tick, those of unordered lists with a lock. */
export function RankBenefits({ html }: { html: string }) {
  const { list, item, bullet, tick, lock } = styles();
  return (
    <HTMLView
      html={greyOutLocked(html)}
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
