import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins';

/**
 * When a kept connection breaks before the reply, React Native's HTTP client for Android sends the request again by
 * itself (square/okhttp#2394): an order could be placed or points redeemed twice. It repeats no request whose body can be
 * read only once. Reads have no body. This can go when React Native lets the client repeat nothing but reads.
 *
 * Many servers close an idle connection after 5 seconds, which the client notices only after 10, so a write never takes
 * one that has been idle.
 */
export const withSingleWrites: ConfigPlugin = (config) =>
  withMainApplication(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes('OneShotBody')) return android;
    const start = '    loadReactNative(this)\n';
    if (!contents.includes(start)) {
      throw new Error('The template of MainApplication.kt loads React Native in another way than before');
    }
    // The cache is React Native's own, in one object, since a second one would spoil the files of the first.
    const client = `    val cache = okhttp3.Cache(java.io.File(cacheDir, "http-cache"), 10L * 1024 * 1024)
    val factory = com.facebook.react.modules.network.OkHttpClientFactory {
      val connections = okhttp3.ConnectionPool()
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder()
        .cache(cache)
        .connectionPool(connections)
        .addInterceptor { chain ->
          val request = chain.request()
          val body = request.body?.let { OneShotBody(it) }
          if (body != null) connections.evictAll()
          chain.proceed(if (body == null) request else request.newBuilder().method(request.method, body).build())
        }
        .build()
    }
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory(factory)
`;
    const body = `
private class OneShotBody(private val body: okhttp3.RequestBody) : okhttp3.RequestBody() {
  override fun isOneShot() = true
  override fun isDuplex() = body.isDuplex()
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
}
`;
    android.modResults.contents = contents.replace(start, client + start) + body;
    return android;
  });
