import { AndroidConfig, withAndroidManifest, type ConfigPlugin } from 'expo/config-plugins';

/** React Native lays out anew by itself when these change. */
const HANDLED_CHANGES = ['density', 'fontScale', 'fontWeightAdjustment'];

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
 * Otherwise Android makes the activity afresh once the size of texts has changed: what was typed is
 * gone, and no picture can be chosen until the app starts anew.
 */
const withLastingActivity: ConfigPlugin = (config) =>
  withAndroidManifest(config, (config) => {
    const { $ } = AndroidConfig.Manifest.getMainActivityOrThrow(config.modResults);
    const changes = $['android:configChanges']?.split('|') ?? [];
    $['android:configChanges'] = [...new Set([...changes, ...HANDLED_CHANGES])].join('|');
    return config;
  });

export const withAndroidSettings: ConfigPlugin = (config) =>
  withMoreMemory(withLastingActivity(config), undefined);
