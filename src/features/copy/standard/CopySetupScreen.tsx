import { CopySetup } from '../twins/setup/CopySetup';
import { STANDARD_COPY } from '../twins/standard';

export default function Thisplatform() {
  return <CopySetup product={STANDARD_COPY} />;
}
