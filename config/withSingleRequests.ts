import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins';
import { replaceOnce } from './replaceOnce.ts';

const IMPORTS = 'import com.facebook.react.PackageList\n';
const CLASS = 'class MainApplication ';
const START = '    loadReactNative(this)\n';

/** Without a cache: all clients, also that of the pictures, would take the same folder for their own. */
const HTTP_CLIENT = `    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder().addInterceptor { chain -> sendOnce(chain) }.build()
    }
`;

const SEND_ONCE = `private fun sendOnce(chain: Interceptor.Chain): Response {
  val request = chain.request()
  val body = request.body ?: return chain.proceed(request)
  val sentOnce = object : RequestBody() {
    override fun contentType() = body.contentType()
    override fun contentLength() = body.contentLength()
    override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
    override fun isOneShot() = true
  }
  return chain.proceed(request.newBuilder().method(request.method, sentOnce).build())
}

`;

/**
 * Android's HTTP client sends a request again by itself when its connection breaks, and so could pay an
 * order twice. Whether a request may be repeated is for the app to say.
 */
const withSingleRequests: ConfigPlugin = (config) =>
  withMainApplication(config, (android) => {
    const { modResults } = android;
    const names = [
      'com.facebook.react.modules.network.OkHttpClientProvider',
      'okhttp3.Interceptor',
      'okhttp3.RequestBody',
      'okhttp3.Response',
      'okio.BufferedSink',
    ];
    const imports = names.map((name) => `import ${name}\n`).join('');
    let source = replaceOnce(modResults.contents, IMPORTS, IMPORTS + imports);
    source = replaceOnce(source, CLASS, SEND_ONCE + CLASS);
    modResults.contents = replaceOnce(source, START, HTTP_CLIENT + START);
    return android;
  });

export default withSingleRequests;
