import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins';

/**
 * Prevents duplicate writes on Android. If a reused connection breaks before the response, React Native's
 * HTTP client sends the request again (square/okhttp#2394). This could place an order or redeem points twice.
 * The client never resends a body that can be read only once, so this plugin marks all bodies that way. Reads
 * have no body, so the client still retries them. Remove this plugin once React Native limits the retries to
 * reads.
 * Many servers close idle connections after 5 seconds, but the client notices this only after 10. To avoid
 * broken connections, writes never use an idle one.
 */
export const withoutWriteRetries: ConfigPlugin = (config) =>
  withMainApplication(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes('OneShotBody')) return android;
    const loadReactNativeLine = '    loadReactNative(this)\n';
    if (!contents.includes(loadReactNativeLine)) {
      throw new Error(
        'Expo’s template for MainApplication.kt has changed: cannot find where it loads React Native',
      );
    }
    // Share one cache object between all clients, because two cache objects would corrupt the files in React
    // Native's cache folder.
    const clientSetup = `    val cache = okhttp3.Cache(java.io.File(cacheDir, "http-cache"), 10L * 1024 * 1024)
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
    const oneShotBodyClass = `
private class OneShotBody(private val body: okhttp3.RequestBody) : okhttp3.RequestBody() {
  override fun isOneShot() = true
  override fun isDuplex() = body.isDuplex()
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: okio.BufferedSink) = body.writeTo(sink)
}
`;
    android.modResults.contents =
      contents.replace(loadReactNativeLine, clientSetup + loadReactNativeLine) + oneShotBodyClass;
    return android;
  });
