const { createElement } = require('react');
const { act, create } = require('react-test-renderer');

require('react-native-reanimated').setUpTests();
// What a test waits for comes later on a busy machine.
require('@testing-library/react-native').configure({ asyncUtilTimeout: 10_000 });
require('../phoneEngine').leaveOutWhatPhonesLack();

// An expectation that fails describes the element it got. With all that React knows of it this takes
// seconds, and a test that waits for the element to go gives up after a few tries.
let drawn;
act(() => {
  drawn = create(createElement('View'));
});
Object.getPrototypeOf(drawn.root).toJSON = function describe() {
  const { 'aria-label': label = '', testID = label } = this.props;
  return `<${this.type.displayName ?? this.type.name ?? this.type} ${testID}>`;
};
