import { useState } from 'react';

import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { SignalPage } from './SignalPage';

/** The page of one signal. */
export default function SignalDetail() {
  const { params } = useAppRoute('signalDetail');
  const [activeTab, setActiveTab] = useState(0);
  return (
    <SignalPage
      // A link can lead to another signal, which begins at its top and without sheets.
      key={params.id}
      {...params}
      activeTab={activeTab}
      onTabChange={setActiveTab}
    />
  );
}
