import { TwinEarnings } from '../twins/earnings/TwinEarnings';
import { STANDARD_COPY } from '../twins/standard';

export default function Recommend() {
  return <TwinEarnings product={STANDARD_COPY} />;
}
