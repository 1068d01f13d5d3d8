import { CROSS_COPY } from '../twins/cross';
import { EditSignal } from '../twins/publisher/EditSignal';

export default function SpanEditSignalScreen() {
  return <EditSignal product={CROSS_COPY} />;
}
