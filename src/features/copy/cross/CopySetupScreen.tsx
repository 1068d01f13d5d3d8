import { CROSS_COPY } from '../twins/cross';
import { CopySetup } from '../twins/setup/CopySetup';

export default function CrossPlatform() {
  return <CopySetup product={CROSS_COPY} />;
}
