import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { VideoPlayer } from 'expo-video';
import { Platform } from 'react-native';

import { createSoundPlayer } from './sounds';
import { videosOnScreen } from './videosOnScreen';

jest.mock('expo-audio', () => ({ createAudioPlayer: jest.fn(), setAudioModeAsync: jest.fn() }));

test('a sound heeds the mute switch again after a video, but leaves a video that plays alone', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  let ringsWhenMuted = false;
  const heard: boolean[] = [];
  jest.mocked(setAudioModeAsync).mockImplementation(async () => void (ringsWhenMuted = false));
  jest
    .mocked(createAudioPlayer)
    .mockReturnValue({ play: () => heard.push(ringsWhenMuted) } as never);
  const sound = createSoundPlayer(1);

  const video = { playing: true } as VideoPlayer & { playing: boolean };
  videosOnScreen.add(video);
  ringsWhenMuted = true;
  await sound.play();
  video.playing = false;
  await sound.play();
  expect(heard).toEqual([true, false]);
});
