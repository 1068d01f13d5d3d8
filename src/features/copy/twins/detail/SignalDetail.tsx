import { useState } from 'react';

import { useAppRoute } from '@/core/navigation/useAppNavigation';

import type { TwinProduct } from '../product';

import { SignalPage } from './SignalPage';

/** The page of one signal. */
export function SignalDetail({ product }: { product: TwinProduct }) {
  const { params } = useAppRoute(product.routes.signal);
  const [activeTab, setActiveTab] = useState(0);
  return (
    <SignalPage
      // A link can lead to another signal, which begins at its top, in translation and without sheets.
      key={params.id}
      product={product}
      {...params}
      activeTab={activeTab}
      onTabChange={setActiveTab}
    />
  );
}
