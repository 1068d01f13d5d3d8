import { CROSS_COPY } from '../twins/cross';
import { ReleaseForm } from '../twins/publisher/ReleaseForm';

export default function SpanReleaseForm() {
  return <ReleaseForm product={CROSS_COPY} />;
}
