/** Links that begin with it open the app. */
export const APP_SCHEME = 'zozuzazazo';
