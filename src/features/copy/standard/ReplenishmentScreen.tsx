import { Replenishment } from '../twins/follower/Replenishment';
import { STANDARD_COPY } from '../twins/standard';

export default function OriginReplenishment() {
  return <Replenishment product={STANDARD_COPY} />;
}
