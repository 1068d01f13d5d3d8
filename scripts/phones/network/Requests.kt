import com.facebook.react.modules.network.NetworkingModule
import java.io.BufferedReader
import java.net.InetAddress
import java.net.ServerSocket
import java.net.Socket
import java.util.concurrent.atomic.AtomicInteger
import kotlin.concurrent.thread
import kotlin.system.exitProcess
import okhttp3.Dns
import okhttp3.Request
import okhttp3.RequestBody.Companion.toRequestBody

private const val REST = 5

private val here = InetAddress.getByName("127.0.0.1")
private val nobody = InetAddress.getByName("127.0.0.9")

private object Names : Dns {
  override fun lookup(hostname: String) =
    if (hostname == "half-dead.test") listOf(nobody, here) else listOf(here)
}

/** Leaves the first payment without an answer, and closes a line that has rested for a while. */
private class Server {
  val payments = AtomicInteger()
  private val socket = ServerSocket(0, 50, here)
  val port = socket.localPort

  init {
    inBackground { while (true) socket.accept().let { line -> inBackground { line.use(::serve) } } }
  }

  private fun inBackground(work: () -> Unit) = thread(isDaemon = true) { runCatching(work) }

  private fun serve(line: Socket) {
    line.soTimeout = REST * 1000
    val reader = line.getInputStream().bufferedReader()
    while (true) {
      val path = reader.readRequest() ?: return
      if (path == "/pay" && payments.incrementAndGet() == 1) return
      line.getOutputStream().write("HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n".toByteArray())
    }
  }

  private fun BufferedReader.readRequest(): String? {
    val (_, path) = (readLine() ?: return null).split(" ")
    val headers = generateSequence { readLine().ifEmpty { null } }.toList()
    val length = headers.first { it.startsWith("Content-Length: ") }.substringAfter(": ").toInt()
    repeat(length) { read() }
    return path
  }
}

/** Sets React Native's HTTP client up by the function `sendOnce` of the named class, and tries it. */
fun main(args: Array<String>) {
  Class.forName(args.single()).getMethod("sendOnce").invoke(null)
  val server = Server()

  fun post(path: String, host: String = "broker.test") = runCatching {
    val address = "http://$host:${server.port}/$path"
    val request = Request.Builder().url(address).post("{}".toRequestBody()).build()
    NetworkingModule.buildClient().dns(Names).build().newCall(request).execute().use { it.code }
  }

  val outcomes = buildMap {
    put("reaches a host whose first address is dead", post("look", "half-dead.test").isSuccess)

    post("look")
    put("tells of a payment whose line broke", post("pay").isFailure)
    put("sends that payment once", server.payments.get() == 1)

    for (seconds in listOf(REST - 3, REST + 1, REST + 4)) {
      post("look")
      Thread.sleep(seconds * 1000L + 300)
      put("reaches the server after a rest of $seconds seconds", post("look").isSuccess)
    }
  }
  for ((what, holds) in outcomes) println("${if (holds) "✓" else "✗"} Android's HTTP client $what")
  exitProcess(if (outcomes.values.all { it }) 0 else 1)
}
