/*
 * Serves the editorial content: content groups, pages, articles and data bins. The handlers look
 * up records in the shop and convert them to JSON, choosing content group lines by channel and
 * line pictures by language. Articles can be filtered by category or tag and sorted by date. Data
 * bins are the one kind of content here that clients can change.
 */
import { getPictureName } from '../drawings/posters';
import { type Article, articleCategories, articleTags } from '../seed/articles';
import type { ContentGroup } from '../seed/content-groups';
import type { ContentPage } from '../seed/pages';
import { ErrorResponse } from '../wire/errors';
import { paginate } from '../wire/paginate';
import { toPictureJson } from '../wire/pictures';
import type { Routes } from '../wire/routing';
import { ensureFound, type ShopRequest } from '../wire/shop-request';
import { translate } from '../wire/text';

const toOptionalPictureJson = (pictureName: string | null) =>
  pictureName ? toPictureJson(pictureName) : null;

function toContentGroupJson({ id, code, body, picture: pictureName, lines }: ContentGroup, req: ShopRequest) {
  // An unknown channel has no departments, so it is treated as a shop.
  const departments = req.shop.channels.find((channel) => channel.code === req.channel)?.departments ?? [];
  // Lists the labels that a line's `visibleIn` may match. The "dine_in" channel adds "table", so
  // its customers see table lines as well as the kitchen or shop lines. Lines without `visibleIn`
  // appear everywhere.
  const channelTypes = [
    departments.includes('kitchen') ? 'kitchen' : 'shop',
    ...(req.channel === 'dine_in' ? ['table'] : []),
  ];
  return {
    id,
    code,
    body,
    attachment: toOptionalPictureJson(pictureName),
    contentGroupLines: lines
      .filter(({ visibleIn }) => !visibleIn || channelTypes.includes(visibleIn))
      .map(({ picture: linePicture, visibleIn, ...line }) => ({
        ...line,
        attachment: toOptionalPictureJson(linePicture && getPictureName(linePicture, req.locale)),
      })),
  };
}

const toPageJson = ({ id, slug, title, html, externalUrl }: ContentPage) => ({
  id,
  slug,
  title,
  html,
  content: html,
  externalUrl,
});

/**
 * Leaves `category` and `tags` out of the response. The first picture doubles as the default
 * image, which is null for an article without pictures.
 */
const toArticleJson = ({ pictures, category, tags, ...article }: Article, { locale }: ShopRequest) => ({
  ...article,
  canonicalHref: `{{origin}}/${locale}/articles/${article.id}`,
  images: pictures.map(toPictureJson),
  defaultImage: toOptionalPictureJson(pictures[0] ?? null),
});

function getMatchingArticles(req: ShopRequest) {
  const category = req.getParam('article_category_code_eq');
  // Also accept tags that the client has URL-encoded twice.
  const tag = decodeTagParam(req.getParam('tag'));
  // The comparison below puts the newest article first, and -1 reverses it. For dates of 100 and
  // 200, 1 × (200 − 100) is positive, so the article of 200 moves to the front.
  const sortDirection = req.getParam('sort_by') === 'publish_start_date_asc' ? -1 : 1;
  // The filters return new arrays, so sorting does not reorder the shop's own list.
  return req.shop.articles
    .filter((article) => !category || article.category === category)
    .filter(
      ({ tags }) =>
        !tag ||
        tags.some((articleTag) => [translate(articleTag, false), translate(articleTag, true)].includes(tag)),
    )
    .sort(
      (article, other) =>
        sortDirection * (other.publishStartDate.getTime() - article.publishStartDate.getTime()),
    );
}

function decodeTagParam(tag: string | undefined) {
  try {
    // A missing or empty tag passes through unchanged and switches the filter off.
    return tag && decodeURIComponent(tag);
  } catch {
    // Malformed escapes, such as the lone percent sign in "50%", make `decodeURIComponent` throw.
    // The tag is then used as it came.
    return tag;
  }
}

const getRequestedDataBin = ({ shop, pathParams: params }: ShopRequest) =>
  ensureFound(shop.dataBins.find(({ slugName }) => slugName === params.slug));

export const contentRoutes: Routes = {
  'GET content_groups/by_code/:code': (req) => ({
    contentGroup: toContentGroupJson(
      ensureFound(req.shop.contentGroups.find(({ code }) => code === req.pathParams.code)),
      req,
    ),
  }),
  'GET content_groups/:id': (req) => ({
    contentGroup: toContentGroupJson(
      ensureFound(req.shop.contentGroups.find(({ id }) => id === req.getId())),
      req,
    ),
  }),
  'GET pages': (req) => paginate(req, 'pages', req.shop.pages, toPageJson),
  'GET pages/by_slug/:slug': (req) => ({
    page: toPageJson(ensureFound(req.shop.pages.find(({ slug }) => slug === req.pathParams.slug))),
  }),
  'GET pages/:id': (req) => ({
    page: toPageJson(ensureFound(req.shop.pages.find(({ id }) => id === req.getId()))),
  }),
  'GET articles': (req) =>
    paginate(req, 'articles', getMatchingArticles(req), (article) => toArticleJson(article, req)),
  'GET articles/tags': (req) => paginate(req, 'tags', articleTags),
  'GET articles/:id': (req) => ({
    article: toArticleJson(ensureFound(req.shop.articles.find(({ id }) => id === req.getId())), req),
  }),
  'GET article_categories': (req) =>
    paginate(req, 'articleCategories', articleCategories, (category) => ({
      ...category,
      articleCount: req.shop.articles.filter((article) => article.category === category.code).length,
    })),
  'GET data_bins/by_slug_name/:slug': (req) => ({ dataBin: getRequestedDataBin(req) }),
  'PUT data_bins/by_slug_name/:slug': (req) => {
    const dataBin = getRequestedDataBin(req);
    const { data } = req.getPayload('dataBin');
    // The stored data must have a `skus` array. Anything else is rejected before the bin changes.
    if (!Array.isArray(data?.skus)) throw new ErrorResponse(422);
    // Replaces the data as a whole and does not merge it, so the client must send everything it
    // wants to keep.
    dataBin.data = data;
    return { dataBin };
  },
};
