import android.content.Intent
import android.os.Bundle
import com.facebook.react.ReactActivity
import kotlin.system.exitProcess

private const val FIRST = "https://broker.test/first"
private const val NEXT = "https://broker.test/next"

/** Opens the named activity, and tells whether it names the link that was tapped last and no old one. */
fun main(args: Array<String>) {
  val activity = Class.forName(args.single()).getConstructor()

  fun open(intent: Intent, saved: Bundle? = null, tapped: String? = null): String? {
    val opened = activity.newInstance() as ReactActivity
    opened.setIntent(intent)
    opened.onCreate(saved)
    if (tapped != null) opened.onNewIntent(Intent(tapped))
    return opened.intent.data
  }

  val fromRecents = Intent(FIRST, Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY)
  val outcomes = mapOf(
    "opens by a link" to (open(Intent(FIRST)) == FIRST),
    "forgets the link when Android restores it" to (open(Intent(FIRST), Bundle()) == null),
    "forgets the link when it opens from the recent apps" to (open(fromRecents) == null),
    "takes a link that is tapped while it rests" to (open(Intent(FIRST), null, NEXT) == NEXT),
    "takes a link that has it restored" to (open(Intent(FIRST), Bundle(), NEXT) == NEXT),
  )
  for ((what, holds) in outcomes) println("${if (holds) "✓" else "✗"} The app on Android $what")
  exitProcess(if (outcomes.values.all { it }) 0 else 1)
}
