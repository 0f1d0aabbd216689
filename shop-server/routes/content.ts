import type { ContentGroup } from '../seed/content-groups';
import type { ContentPage } from '../seed/pages';
import { type Ask, found } from '../wire/ask';
import type { Routes } from '../wire/edge';
import { picture } from '../wire/pictures';

const attachment = (name: string | null) => (name ? picture(name) : null);

function groupView({ id, code, body, picture: name, lines }: ContentGroup, ask: Ask) {
  const sold = ask.shop.channels.find((channel) => channel.code === ask.channel)?.departments ?? [];
  const place = sold.includes('kitchen') ? 'kitchen' : 'shop';
  return {
    id,
    code,
    body,
    attachment: attachment(name),
    contentGroupLines: lines
      .filter(({ only }) => !only || only === place)
      .map(({ picture: own, only, ...line }) => ({ ...line, attachment: attachment(own) })),
  };
}

const pageView = ({ id, slug, title, html, externalUrl }: ContentPage) => ({
  id,
  slug,
  title,
  html,
  content: html,
  externalUrl,
});

export const contentRoutes: Routes = {
  'GET content_groups/by_code/:code': (ask) => ({
    contentGroup: groupView(found(ask.shop.contentGroups.find(({ code }) => code === ask.path.code)), ask),
  }),
  'GET content_groups/:id': (ask) => ({
    contentGroup: groupView(found(ask.shop.contentGroups.find(({ id }) => id === ask.id())), ask),
  }),
  'GET pages/by_slug/:slug': (ask) => ({
    page: pageView(found(ask.shop.pages.find(({ slug }) => slug === ask.path.slug))),
  }),
  'GET pages/:id': (ask) => ({ page: pageView(found(ask.shop.pages.find(({ id }) => id === ask.id()))) }),
};
