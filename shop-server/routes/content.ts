import { pictureFor } from '../drawings/posters';
import { type Article, articleCategories, articleTags } from '../seed/articles';
import type { ContentGroup } from '../seed/content-groups';
import type { ContentPage } from '../seed/pages';
import { type Ask, found } from '../wire/ask';
import type { Routes } from '../wire/edge';
import { Refusal } from '../wire/errors';
import { list } from '../wire/lists';
import { picture } from '../wire/pictures';
import { say } from '../wire/text';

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
      .map(({ picture: own, only, ...line }) => ({
        ...line,
        attachment: attachment(own && pictureFor(own, ask.locale)),
      })),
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

const articleView = ({ pictures, category, tags, ...article }: Article, { locale }: Ask) => ({
  ...article,
  canonicalHref: `{{origin}}/${locale}/articles/${article.id}`,
  images: pictures.map(picture),
  defaultImage: attachment(pictures[0] ?? null),
});

function articlesFor(ask: Ask) {
  const category = ask.one('article_category_code_eq');
  // Callers that encode the tag themselves are understood too.
  const tag = decoded(ask.one('tag'));
  const order = ask.one('sort_by') === 'publish_start_date_asc' ? -1 : 1;
  return ask.shop.articles
    .filter((article) => !category || article.category === category)
    .filter(({ tags }) => !tag || tags.some((own) => [say(own, false), say(own, true)].includes(tag)))
    .sort((one, other) => order * (other.publishStartDate.getTime() - one.publishStartDate.getTime()));
}

function decoded(text: string | undefined) {
  try {
    return text && decodeURIComponent(text);
  } catch {
    return text;
  }
}

const binOf = ({ shop, path }: Ask) => found(shop.dataBins.find(({ slugName }) => slugName === path.slug));

export const contentRoutes: Routes = {
  'GET content_groups/by_code/:code': (ask) => ({
    contentGroup: groupView(found(ask.shop.contentGroups.find(({ code }) => code === ask.path.code)), ask),
  }),
  'GET content_groups/:id': (ask) => ({
    contentGroup: groupView(found(ask.shop.contentGroups.find(({ id }) => id === ask.id())), ask),
  }),
  'GET pages': (ask) => list(ask, 'pages', ask.shop.pages, pageView),
  'GET pages/by_slug/:slug': (ask) => ({
    page: pageView(found(ask.shop.pages.find(({ slug }) => slug === ask.path.slug))),
  }),
  'GET pages/:id': (ask) => ({ page: pageView(found(ask.shop.pages.find(({ id }) => id === ask.id()))) }),
  'GET articles': (ask) => list(ask, 'articles', articlesFor(ask), (article) => articleView(article, ask)),
  'GET articles/tags': (ask) => list(ask, 'tags', articleTags),
  'GET articles/:id': (ask) => ({
    article: articleView(found(ask.shop.articles.find(({ id }) => id === ask.id())), ask),
  }),
  'GET article_categories': (ask) =>
    list(ask, 'articleCategories', articleCategories, (category) => ({
      ...category,
      articleCount: ask.shop.articles.filter((article) => article.category === category.code).length,
    })),
  'GET data_bins/by_slug_name/:slug': (ask) => ({ dataBin: binOf(ask) }),
  'PUT data_bins/by_slug_name/:slug': (ask) => {
    const bin = binOf(ask);
    const { data } = ask.sent('dataBin');
    if (!Array.isArray(data?.skus)) throw new Refusal(422);
    bin.data = data;
    return { dataBin: bin };
  },
};
