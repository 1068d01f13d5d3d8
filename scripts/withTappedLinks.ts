import { CodeGenerator, withMainActivity, type ConfigPlugin } from 'expo/config-plugins';

/** What the activity does besides Expo's template. Both stand before the line of the anchor. */
const ADDITIONS = [
  {
    tag: 'tapped-link',
    anchor: /override fun onCreate\(/,
    comment: '  //',
    newSrc: `  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`,
  },
  {
    tag: 'followed-link',
    anchor: /super\.onCreate\(/,
    comment: '    //',
    newSrc: `    val isRestored = savedInstanceState != null
    val isFromRecents = intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (isRestored || isFromRecents) intent.data = null`,
  },
];

/**
 * By itself Android goes on to name the link that first opened the app: one that is tapped later, once
 * the phone has ended the app, is lost, and the first one comes back whenever the app opens again.
 */
export const withTappedLinks: ConfigPlugin = (config) =>
  withMainActivity(config, (config) => {
    for (const addition of ADDITIONS) {
      const src = config.modResults.contents;
      const merged = CodeGenerator.mergeContents({ src, offset: 0, ...addition });
      config.modResults.contents = merged.contents;
    }
    return config;
  });
