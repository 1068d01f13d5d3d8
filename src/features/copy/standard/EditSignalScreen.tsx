import { EditSignal } from '../twins/publisher/EditSignal';
import { STANDARD_COPY } from '../twins/standard';

export default function OriginEditSignalScreen() {
  return <EditSignal product={STANDARD_COPY} />;
}
