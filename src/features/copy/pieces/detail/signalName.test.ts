import {
  canToggleAiTranslation,
  getDisplaySignalName,
  type SignalNameOptions,
  type SignalNameSource,
} from './signalName';

const FORCED = { forceShowWhenNamed: true };

test.each<
  [
    SignalNameSource | undefined,
    SignalNameOptions,
    offered: boolean,
    shown: string,
    written: string,
  ]
>([
  [undefined, FORCED, false, '-', '-'],
  [{}, FORCED, false, '-', '-'],
  [{ strategy_name: 'Gold', name_trans: 'Gold', ai_trans_switch: 0 }, {}, false, 'Gold', 'Gold'],
  [{ strategy_name: 'Gold', name_trans: 'Gold' }, FORCED, true, 'Gold', 'Gold'],
  [{ strategy_name: 'Gold', name_trans: ' Gold ' }, {}, false, ' Gold ', ' Gold '],
  [{ signal_name: 'Oro', signal_name_trans: 'Gold' }, {}, true, 'Gold', 'Oro'],
  [{ pamm_name: 'Oro', ai_trans_switch: '1' }, {}, true, 'Oro', 'Oro'],
  [{ name_trans: 'Gold' }, {}, true, 'Gold', 'Gold'],
  [{ strategy_name: '', name: 'Oro', pamm_name: 'Plata' }, {}, false, 'Oro', 'Oro'],
  [{ strategy_name: 888 }, {}, false, '888', '888'],
])('of %p with %p', (source, options, offered, shown, written) => {
  expect(canToggleAiTranslation(source, options)).toBe(offered);
  expect(getDisplaySignalName(source, false, options)).toBe(shown);
  expect(getDisplaySignalName(source, true, options)).toBe(written);
});
