// Before anything else: the UUID generator takes its random values from here.
import 'react-native-get-random-values';

import { registerRootComponent } from 'expo';

import { App } from './src/App';

registerRootComponent(App);
