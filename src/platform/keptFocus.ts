import type { ViewProps } from 'react-native';

/** For what holds buttons: a press on them leaves the focus in its field, as it does on phones anyway. */
export const keepsFocus: ViewProps = {};
