import { PublisherScreen } from '../twins/publisher/PublisherScreen';
import { STANDARD_COPY } from '../twins/standard';

export default function MyRelease() {
  return <PublisherScreen product={STANDARD_COPY} />;
}
