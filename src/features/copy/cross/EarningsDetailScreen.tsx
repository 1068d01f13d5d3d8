import { CROSS_COPY } from '../twins/cross';
import { TwinEarningsDetail } from '../twins/earnings/TwinEarningsDetail';

export default function Recommenditem() {
  return <TwinEarningsDetail product={CROSS_COPY} />;
}
