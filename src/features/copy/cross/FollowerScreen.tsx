import { CROSS_COPY } from '../twins/cross';
import { FollowerScreen } from '../twins/follower/FollowerScreen';

export default function MyCopy() {
  return <FollowerScreen product={CROSS_COPY} />;
}
