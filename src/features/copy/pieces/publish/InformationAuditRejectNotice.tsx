import { useTranslation } from 'react-i18next';

import { ReviewBand } from '@/components/widgets/ReviewBand';

interface InformationAuditRejectNoticeProps {
  reason?: string;
  /** What stands there when nothing was rejected. */
  hint: string;
}

/** Tells above an edit form why the last change was rejected. */
export function InformationAuditRejectNotice({ reason, hint }: InformationAuditRejectNoticeProps) {
  const { t } = useTranslation('followTrade');
  const rejected = (reason ?? '').trim();
  return rejected ? (
    <ReviewBand tone="error">
      {t('informationAudit.editRejectNotice', { reason: rejected })}
    </ReviewBand>
  ) : (
    <ReviewBand tone="neutral">{hint}</ReviewBand>
  );
}
