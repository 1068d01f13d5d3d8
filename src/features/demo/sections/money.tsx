import { useState } from 'react';
import { Text } from 'react-native';

import { SubtractPlus } from '@/components/forms/DecimalStepper';

import { Group } from '../Group';

function Steppers() {
  const [lots, setLots] = useState<number | ''>(0.1);
  const [price, setPrice] = useState<number | ''>(1.1011);
  return (
    <Group title="Steppers">
      <SubtractPlus aria-label="Lots" value={lots} min={0.01} max={100} onChange={setLots} />
      <Text className="text-xs text-text-500">{`From 0.01 to 100. What counts: ${lots}`}</Text>
      <SubtractPlus
        aria-label="Price"
        value={price}
        digits={5}
        step={0.00001}
        hasError={price !== '' && price < 1.1}
        onChange={setPrice}
      />
    </Group>
  );
}

/** Lots, prices, amounts and what happens to money. */
export function MoneySection() {
  return (
    <>
      <Steppers />
    </>
  );
}
