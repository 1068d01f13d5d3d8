/**
 * What the app's activity is built on, by package: as much as it takes to open links, without Android.
 * Kotlin reads `getX` of a Java class as `x`, which a Kotlin class has to offer by itself.
 */
export const SURROUNDINGS = {
  'android.content': `
class Intent(var data: String? = null, val flags: Int = 0) {
  companion object {
    const val FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY = 0x00100000
  }
}`,

  'android.os': `
class Bundle

object Build {
  object VERSION { const val SDK_INT = 36 }
  object VERSION_CODES { const val R = 30 }
}`,

  'com.facebook.react': `
import android.content.Intent
import android.os.Bundle

open class ReactActivityDelegate

abstract class ReactActivity {
  private var current = Intent()
  val intent get() = current
  fun setIntent(intent: Intent) { current = intent }

  open fun onCreate(savedInstanceState: Bundle?) {}
  open fun onNewIntent(intent: Intent) {}
  open fun invokeDefaultOnBackPressed() {}
  fun moveTaskToBack(nonRoot: Boolean) = nonRoot

  @get:JvmName("name") val mainComponentName get() = getMainComponentName()
  abstract fun getMainComponentName(): String
  abstract fun createReactActivityDelegate(): ReactActivityDelegate
}`,

  'com.facebook.react.defaults': `
import com.facebook.react.*

object DefaultNewArchitectureEntryPoint { const val fabricEnabled = true }

open class DefaultReactActivityDelegate(activity: ReactActivity, name: String, fabric: Boolean) :
  ReactActivityDelegate()`,

  'expo.modules': `
import com.facebook.react.*

class ReactActivityDelegateWrapper(
  activity: ReactActivity, isNewArchitecture: Boolean, delegate: ReactActivityDelegate
) : ReactActivityDelegate()`,

  'expo.modules.splashscreen': `
object SplashScreenManager { fun registerOnActivity(activity: Any) {} }`,
};
