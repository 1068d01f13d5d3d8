import { ReleaseForm } from '../twins/publisher/ReleaseForm';
import { STANDARD_COPY } from '../twins/standard';

export default function OriginReleaseForm() {
  return <ReleaseForm product={STANDARD_COPY} />;
}
