import {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  type ConfigPlugin,
} from 'expo/config-plugins';

const HANDLED_CHANGES = [
  // React Native lays out anew by itself when these change.
  'density',
  'fontScale',
  'fontWeightAdjustment',
  // These change with a keyboard, a mouse or another display, and nothing here depends on them.
  'navigation',
  'touchscreen',
  'colorMode',
];

/** A release build runs out of the template's memory while it looks for mistakes. */
const withMoreMemory = AndroidConfig.BuildProperties.createBuildGradlePropsConfigPlugin(
  [
    {
      propName: 'org.gradle.jvmargs',
      propValueGetter: () => '-Xmx4096m -XX:MaxMetaspaceSize=1024m',
    },
  ],
  'withMoreMemory',
);

/**
 * Otherwise Android makes the activity afresh once the size of texts has changed or a keyboard is
 * attached: what was typed is gone, and no picture can be chosen until the app starts anew.
 */
const withLastingActivity: ConfigPlugin = (config) =>
  withAndroidManifest(config, (config) => {
    const { $ } = AndroidConfig.Manifest.getMainActivityOrThrow(config.modResults);
    const changes = $['android:configChanges']?.split('|') ?? [];
    $['android:configChanges'] = [...new Set([...changes, ...HANDLED_CHANGES])].join('|');
    return config;
  });

/**
 * React Native measures the room that letters claim. Since Android 15 a line breaks by their ink, which
 * reaches further in Hindi and Vietnamese: the last word would slip into a line that nobody sees.
 */
const withLinesAsMeasured: ConfigPlugin = (config) =>
  withAndroidStyles(config, (config) => {
    config.modResults = AndroidConfig.Styles.assignStylesValue(config.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    return config;
  });

export const withAndroidSettings: ConfigPlugin = (config) =>
  withMoreMemory(withLinesAsMeasured(withLastingActivity(config)), undefined);
