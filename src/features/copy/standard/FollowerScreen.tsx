import { FollowerScreen } from '../twins/follower/FollowerScreen';
import { STANDARD_COPY } from '../twins/standard';

export default function MyCopy() {
  return <FollowerScreen product={STANDARD_COPY} />;
}
