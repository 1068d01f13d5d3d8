import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import {
  AndroidConfig,
  withAndroidManifest,
  withDangerousMod,
  type ConfigPlugin,
} from 'expo/config-plugins';

const NAME = 'nothing_leaves_the_phone';

const PLACES = ['root', 'file', 'database', 'sharedpref'];
const EXCLUDED = [...PLACES, ...PLACES.map((place) => `device_${place}`), 'external']
  .map((place) => `<exclude domain="${place}" path="." />`)
  .join('');

const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
  <cloud-backup>${EXCLUDED}</cloud-backup>
  <device-transfer>${EXCLUDED}</device-transfer>
</data-extraction-rules>
`;

/** Since Android 12 a phone copies an app's data to its successor even where backups are forbidden. */
export const withoutDeviceTransfer: ConfigPlugin = (config) => {
  const withRules = withDangerousMod(config, [
    'android',
    async (config) => {
      const folder = join(config.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      await mkdir(folder, { recursive: true });
      await writeFile(join(folder, `${NAME}.xml`), RULES);
      return config;
    },
  ]);
  return withAndroidManifest(withRules, (config) => {
    const manifest = AndroidConfig.Manifest.ensureToolsAvailable(config.modResults);
    const { $ } = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest);
    $['android:dataExtractionRules'] = `@xml/${NAME}`;
    // The attribution SDK says otherwise. Android's build crashes on a blank after the comma.
    $['tools:replace'] = 'android:allowBackup,android:dataExtractionRules';
    return config;
  });
};
