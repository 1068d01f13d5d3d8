import { SignalDetail } from '../twins/detail/SignalDetail';
import { STANDARD_COPY } from '../twins/standard';

export default function OriginPlatformSignalDetails() {
  return <SignalDetail product={STANDARD_COPY} />;
}
