import { CROSS_COPY } from '../twins/cross';
import { SignalsPage } from '../twins/square/SignalsPage';

export default function SpanPlatformMorePage() {
  return <SignalsPage product={CROSS_COPY} />;
}
