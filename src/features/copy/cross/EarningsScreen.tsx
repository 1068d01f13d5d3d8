import { CROSS_COPY } from '../twins/cross';
import { TwinEarnings } from '../twins/earnings/TwinEarnings';

export default function Recommend() {
  return <TwinEarnings product={CROSS_COPY} />;
}
