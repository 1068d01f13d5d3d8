import { CROSS_COPY } from '../twins/cross';
import { Replenishment } from '../twins/follower/Replenishment';

export default function SpanReplenishment() {
  return <Replenishment product={CROSS_COPY} />;
}
