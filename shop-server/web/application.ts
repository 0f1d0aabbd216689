import { readFile } from 'node:fs/promises';
import { extname, join, normalize, resolve, sep } from 'node:path';
import type { FastifyInstance } from 'fastify';
import { acceptsHtml, sendError } from '../wire/edge';
import { notFound } from '../wire/errors';

const types: Record<string, string> = {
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

/** Files whose name holds a hash of their content never change. */
const forever = /[.-][0-9a-f]{16,}\./;

/** Serves the exported application; its own URLs get the index page. */
export function serveApplication(app: FastifyInstance, webRoot: string | undefined) {
  const root = webRoot && resolve(webRoot);
  app.setNotFoundHandler(async (request, reply) => {
    const path = request.url.split('?')[0] ?? '/';
    if (request.method !== 'GET' || /^\/+(api|dev|auth)(\/|$)/.test(path)) {
      if (!path.startsWith('/dev')) console.warn(`shop server: nothing answers ${request.method} ${path}`);
      return sendError(notFound(), request, reply);
    }
    if (root) {
      const file = normalize(join(root, decodePath(path)));
      if (extname(file) && file.startsWith(root + sep)) {
        const content = await readFile(file).catch(() => undefined);
        if (content) {
          return reply
            .type(types[extname(file)] ?? 'application/octet-stream')
            .header('cache-control', forever.test(file) ? 'public, max-age=31536000, immutable' : 'no-cache')
            .send(content);
        }
      }
    }
    if (!acceptsHtml(request)) return sendError(notFound(), request, reply);
    if (!root) return reply.redirect('/dev');
    const index = await readFile(join(root, 'index.html')).catch(() => undefined);
    return index
      ? reply.type('text/html; charset=utf-8').header('cache-control', 'no-cache').send(index)
      : reply.code(404).type('text/plain').send(`There is no index.html in ${root}`);
  });
}

function decodePath(path: string) {
  try {
    return decodeURIComponent(path);
  } catch {
    return '/';
  }
}
