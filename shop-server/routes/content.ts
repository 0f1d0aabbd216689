import { pictureFor } from '../drawings/posters';
import { type Article, articleCategories, articleTags } from '../seed/articles';
import type { ContentGroup } from '../seed/content-groups';
import type { ContentPage } from '../seed/pages';
import type { Routes } from '../wire/edge';
import { ErrorResponse } from '../wire/errors';
import { list } from '../wire/lists';
import { picture } from '../wire/pictures';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { translate } from '../wire/text';

const attachment = (name: string | null) => (name ? picture(name) : null);

function groupView({ id, code, body, picture: name, lines }: ContentGroup, req: ShopRequest) {
  const sold = req.shop.channels.find((channel) => channel.code === req.channel)?.departments ?? [];
  const places = [
    sold.includes('kitchen') ? 'kitchen' : 'shop',
    ...(req.channel === 'dine_in' ? ['table'] : []),
  ];
  return {
    id,
    code,
    body,
    attachment: attachment(name),
    contentGroupLines: lines
      .filter(({ only }) => !only || places.includes(only))
      .map(({ picture: own, only, ...line }) => ({
        ...line,
        attachment: attachment(own && pictureFor(own, req.locale)),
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

const articleView = ({ pictures, category, tags, ...article }: Article, { locale }: ShopRequest) => ({
  ...article,
  canonicalHref: `{{origin}}/${locale}/articles/${article.id}`,
  images: pictures.map(picture),
  defaultImage: attachment(pictures[0] ?? null),
});

function articlesFor(req: ShopRequest) {
  const category = req.getParam('article_category_code_eq');
  // Callers that encode the tag themselves are understood too.
  const tag = decoded(req.getParam('tag'));
  const order = req.getParam('sort_by') === 'publish_start_date_asc' ? -1 : 1;
  return req.shop.articles
    .filter((article) => !category || article.category === category)
    .filter(
      ({ tags }) => !tag || tags.some((own) => [translate(own, false), translate(own, true)].includes(tag)),
    )
    .sort((one, other) => order * (other.publishStartDate.getTime() - one.publishStartDate.getTime()));
}

function decoded(text: string | undefined) {
  try {
    return text && decodeURIComponent(text);
  } catch {
    return text;
  }
}

const binOf = ({ shop, pathParams: path }: ShopRequest) =>
  ensureFound(shop.dataBins.find(({ slugName }) => slugName === path.slug));

export const contentRoutes: Routes = {
  'GET content_groups/by_code/:code': (req) => ({
    contentGroup: groupView(
      ensureFound(req.shop.contentGroups.find(({ code }) => code === req.pathParams.code)),
      req,
    ),
  }),
  'GET content_groups/:id': (req) => ({
    contentGroup: groupView(ensureFound(req.shop.contentGroups.find(({ id }) => id === req.getId())), req),
  }),
  'GET pages': (req) => list(req, 'pages', req.shop.pages, pageView),
  'GET pages/by_slug/:slug': (req) => ({
    page: pageView(ensureFound(req.shop.pages.find(({ slug }) => slug === req.pathParams.slug))),
  }),
  'GET pages/:id': (req) => ({
    page: pageView(ensureFound(req.shop.pages.find(({ id }) => id === req.getId()))),
  }),
  'GET articles': (req) => list(req, 'articles', articlesFor(req), (article) => articleView(article, req)),
  'GET articles/tags': (req) => list(req, 'tags', articleTags),
  'GET articles/:id': (req) => ({
    article: articleView(ensureFound(req.shop.articles.find(({ id }) => id === req.getId())), req),
  }),
  'GET article_categories': (req) =>
    list(req, 'articleCategories', articleCategories, (category) => ({
      ...category,
      articleCount: req.shop.articles.filter((article) => article.category === category.code).length,
    })),
  'GET data_bins/by_slug_name/:slug': (req) => ({ dataBin: binOf(req) }),
  'PUT data_bins/by_slug_name/:slug': (req) => {
    const bin = binOf(req);
    const { data } = req.getPayload('dataBin');
    if (!Array.isArray(data?.skus)) throw new ErrorResponse(422);
    bin.data = data;
    return { dataBin: bin };
  },
};
