/*
 * Answers the requests that no route has taken. API-like paths and methods other than GET get an
 * error, existing files under the web root are sent, and other page requests get the index page,
 * so that the web app can handle its own URLs. The order of these steps matters, because an
 * unknown API path must not end up with an HTML page.
 */
import { readFile } from 'node:fs/promises';
import { extname, join, normalize, resolve, sep } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { createNotFoundError } from '../wire/errors';
import { acceptsHtml, sendError } from '../wire/routing';

const contentTypeByExtension: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};

/**
 * Matches file names that contain a content hash. Browsers can cache these files permanently, because their
 * content never changes.
 */
const hashedFileNamePattern = /[.-][0-9a-f]{16,}\./;

/** Serves the exported web app. Responds with its index page if a URL doesn't match any file. */
export function serveWebApp(app: FastifyInstance, webRoot: string | undefined) {
  // Made absolute once, because the prefix check below compares whole paths. Without a web root it
  // stays undefined, and page requests are redirected to /dev.
  const webRootPath = webRoot && resolve(webRoot);
  app.setNotFoundHandler(async (request, reply) => {
    const path = request.url.split('?')[0] ?? '/';
    // The prefix has to be a whole segment: /api and /api/x match, /apiary doesn't.
    if (request.method !== 'GET' || /^\/+(api|dev|auth)(\/|$)/.test(path)) {
      if (!path.startsWith('/dev')) console.warn(`shop server: no route for ${request.method} ${path}`);
      return sendError(createNotFoundError(), request, reply);
    }
    if (webRootPath) {
      // Decoding comes before normalizing, so that encoded dots and slashes are resolved too and
      // the prefix check sees the final path.
      const filePath = normalize(join(webRootPath, decodePath(path)));
      // The separator keeps out sibling folders: with the root /srv/web, the path
      // /srv/web-old/a.js doesn't match. A path without an extension, such as /menu, is left to
      // the index page.
      if (extname(filePath) && filePath.startsWith(webRootPath + sep)) {
        // A missing file or a folder gives undefined and falls through. An empty file is still
        // sent, because an empty buffer is truthy.
        const content = await readFile(filePath).catch(() => undefined);
        if (content) {
          return reply
            .type(contentTypeByExtension[extname(filePath)] ?? 'application/octet-stream')
            .header(
              'cache-control',
              hashedFileNamePattern.test(filePath) ? 'public, max-age=31536000, immutable' : 'no-cache',
            )
            .send(content);
        }
      }
    }
    // A missing script or image ends here with an error instead of receiving the index page as its
    // content.
    if (!acceptsHtml(request)) return sendError(createNotFoundError(), request, reply);
    if (!webRootPath) return reply.redirect('/dev');
    const indexPage = await readFile(join(webRootPath, 'index.html')).catch(() => undefined);
    return indexPage
      ? reply.type('text/html; charset=utf-8').header('cache-control', 'no-cache').send(indexPage)
      : reply.code(404).type('text/plain').send(`There is no index.html in ${webRootPath}`);
  });
}

function decodePath(path: string) {
  try {
    return decodeURIComponent(path);
  } catch {
    // A malformed escape such as "%zz" makes decoding throw. The root path has no extension, so
    // the request continues as one for a page.
    return '/';
  }
}
