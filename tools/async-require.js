// What an import() calls in exports for browsers. The bundler's own function first tries to run the module and loads
// files only when that fails. But with a part of its files there, the module system keeps the failure for good.
module.exports = async (id, paths) => {
  await globalThis.__loadBundleAsync(paths[id]);
  return require.importAll(id);
};
