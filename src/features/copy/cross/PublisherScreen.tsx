import { CROSS_COPY } from '../twins/cross';
import { PublisherScreen } from '../twins/publisher/PublisherScreen';

export default function MyRelease() {
  return <PublisherScreen product={CROSS_COPY} />;
}
