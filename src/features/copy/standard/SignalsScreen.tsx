import { SignalsPage } from '../twins/square/SignalsPage';
import { STANDARD_COPY } from '../twins/standard';

export default function OriginPlatformMorePage() {
  return <SignalsPage product={STANDARD_COPY} />;
}
