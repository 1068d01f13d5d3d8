import type { VideoPlayer } from 'expo-video';

/** The players of all videos on the screen. */
export const videosOnScreen = new Set<VideoPlayer>();
