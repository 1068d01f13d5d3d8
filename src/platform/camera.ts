import { PermissionsAndroid, Platform, type Rationale } from 'react-native';

/**
 * Asks for the camera on behalf of a web page; on iOS the page's view does so itself. Without a
 * permission the page works without a camera.
 */
export async function askForCamera(rationale: Rationale): Promise<void> {
  if (Platform.OS !== 'android') return;
  await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.CAMERA!, rationale).catch(
    () => {},
  );
}
