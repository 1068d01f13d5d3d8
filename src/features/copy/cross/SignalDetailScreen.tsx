import { CROSS_COPY } from '../twins/cross';
import { SignalDetail } from '../twins/detail/SignalDetail';

export default function SpanPlatformSignalDetails() {
  return <SignalDetail product={CROSS_COPY} />;
}
