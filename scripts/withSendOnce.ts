import { writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';

import { CodeGenerator, withMainApplication, type ConfigPlugin } from 'expo/config-plugins';

const getSource = (packageName: string | undefined) => `package ${packageName}

import com.facebook.react.modules.network.NetworkingModule
import java.util.concurrent.TimeUnit.SECONDS
import okhttp3.ConnectionPool
import okhttp3.RequestBody
import okio.BufferedSink

/** Servers close a connection at rest, many after 5 seconds, and a request sent just then is lost. */
private val connections = ConnectionPool(5, 4, SECONDS)

private class OneShotBody(private val body: RequestBody) : RequestBody() {
  override fun isOneShot() = true
  override fun isDuplex() = body.isDuplex()
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
}

/** Keeps the HTTP client from repeating what may have arrived before the connection broke. */
fun sendOnce() {
  NetworkingModule.setCustomClientBuilder { client ->
    client.connectionPool(connections).addInterceptor { chain ->
      val request = chain.request()
      val body = request.body?.let(::OneShotBody)
      chain.proceed(request.newBuilder().method(request.method, body).build())
    }
  }
}
`;

/** On Android, React Native's HTTP client would send a payment again when its connection breaks. */
export const withSendOnce: ConfigPlugin = (config) =>
  withMainApplication(config, async (config) => {
    const { path, contents } = config.modResults;
    await writeFile(join(dirname(path), 'SendOnce.kt'), getSource(config.android?.package));
    config.modResults.contents = CodeGenerator.mergeContents({
      src: contents,
      newSrc: '    sendOnce()',
      tag: 'send-once',
      anchor: /super\.onCreate\(\)/,
      offset: 1,
      comment: '    //',
    }).contents;
    return config;
  });
