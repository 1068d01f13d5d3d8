import { Page } from '@/components/page/Page';

import { LoginLogs } from './LoginLogs';

export default function LoginLogsScreen() {
  return (
    <Page useNavHeader={false} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <LoginLogs />
    </Page>
  );
}
