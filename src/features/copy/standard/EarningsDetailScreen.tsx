import { TwinEarningsDetail } from '../twins/earnings/TwinEarningsDetail';
import { STANDARD_COPY } from '../twins/standard';

export default function Recommenditem() {
  return <TwinEarningsDetail product={STANDARD_COPY} />;
}
