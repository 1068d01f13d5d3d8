import { Page } from '@/components/page/Page';

import { OperationLog } from './OperationLog';

export default function OperationLogScreen() {
  return (
    <Page useNavHeader={false} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <OperationLog />
    </Page>
  );
}
