require('react-native-reanimated').setUpTests();
// What a test waits for comes later on a busy machine.
require('@testing-library/react-native').configure({ asyncUtilTimeout: 10_000 });
