import {
  getPublishAuditRejectReason,
  getPublishInformationAudit,
  getPublishReleaseStatusAudit,
  getPublishSignalAudit,
  getShownAudits,
  normalizePublishAuditRejectReason,
  type PublishedRecord,
} from './publishAudit';

test.each([
  [{ signal_search_status: 100, signal_audit_status: 3 }, 'pending', 'rejected'],
  [{ signal_search_status: 1, signal_audit_status: '2' }, 'rejected', 'pending'],
  [{ signal_search_status: -2 }, 'rejected', undefined],
  [{ signal_audit_status: 0 }, 'pending', undefined],
  [{ signal_audit_status: 3 }, undefined, 'rejected'],
  // What is missing was not sent in for review.
  [{ signal_audit_status: null }, undefined, undefined],
  [{ signal_audit_status: '' }, undefined, undefined],
])('the listing of %j is %s in PAMM, and %s as a signal', (record, pamm, qel) => {
  expect(getPublishSignalAudit(record)?.status).toBe(pamm);
  expect(getPublishSignalAudit(record, 'qel')?.status).toBe(qel);
});

test.each([
  [{ status: 9 }, { audit_status: 1, submit_scenario: 2 }, 'updatePending'],
  [{ status: 9 }, { audit_status: 3 }, 'updateRejected'],
  [{ status: 0 }, { audit_status: '3' }, 'rejected'],
  [{ m_status: 20 }, { audit_status: 1 }, 'pending'],
  [{ status: 0 }, { audit_status: 3, audit_type: 'Modify' }, 'updateRejected'],
  [{ status: 9 }, { audit_status: 3, type: 'release' }, 'rejected'],
  [{ status: 9 }, { audit_status: 2 }, undefined],
])('the profile of %j with %j is %s', (record, information_audit, state) => {
  const audit = getPublishInformationAudit({ ...record, information_audit });
  expect(audit?.labelKey).toBe(state && `informationAudit.labels.${state}`);
});

const CHANGE = { audit_status: 3, submit_scenario: 2 };
test.each<[PublishedRecord, string[]]>([
  [{ status: 9, information_audit: CHANGE }, ['information']],
  [{ status: 2, information_audit: CHANGE }, ['signal']],
  [{ status: -1, information_audit: CHANGE }, []],
  [{ status: 0, information_audit: { audit_status: 1, submit_scenario: 1 } }, ['signal']],
  [{ status: 9, information_audit: { audit_status: 1, submit_scenario: 1 } }, ['information']],
  [{}, []],
])('a card with %j announces %j', (record, sources) => {
  const shown = getShownAudits(record, getPublishReleaseStatusAudit(record), record.status === 9);
  expect(shown.map(({ source }) => source)).toEqual(sources);
});

test('reasons fit into the sentence around them, and none is empty', () => {
  expect(normalizePublishAuditRejectReason('  No promises. Please!!。 ')).toBe(
    'No promises. Please',
  );
  const reasonOf = (status: number, reject_content: string) =>
    getPublishAuditRejectReason(getPublishReleaseStatusAudit({ status, reject_content }));
  expect(reasonOf(2, 'Too short.')).toBe('Too short');
  expect(reasonOf(2, ' .')).toMatch(/^The signal name .* resubmit$/);
  expect(reasonOf(0, 'Too short.')).toBe('');
});
