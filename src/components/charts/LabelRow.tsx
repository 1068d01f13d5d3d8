import { useState } from 'react';
import { Text, View } from 'react-native';

import type { ChartInstance } from './engine';
import { pickEvenly } from './pickEvenly';

/** Where the points with a label stand, from the left edge of the chart, and how to learn it from a drawn one. */
export function useLabelPlaces(pointCount: number, maxLabels: number) {
  const [places, setPlaces] = useState<readonly number[]>([]);
  const findPlaces = (chart: ChartInstance) => {
    const found = pickEvenly([...Array(pointCount).keys()], maxLabels).map((index) =>
      chart.convertToPixel({ xAxisIndex: 0 }, index),
    );
    setPlaces((last) => (String(found) === String(last) ? last : found));
  };
  return { places, findPlaces };
}

interface LabelRowProps {
  labels: readonly string[];
  /** From `useLabelPlaces`. */
  places: readonly number[];
  /** The chart's. */
  width: number;
  /** What the labels leave free at both sides. */
  margin?: number;
}

/**
 * Labels over the bottom of a chart, each under its point; the outer ones keep within the margins.
 * They run as the axis does: from left to right in every language.
 */
export function LabelRow({ labels, places, width, margin = 0 }: LabelRowProps) {
  const cell = (width - 2 * margin) / labels.length;
  return (
    <View
      pointerEvents="none"
      style={{ direction: 'ltr', width }}
      className="absolute bottom-1 h-4"
    >
      {labels.map((label, index) => {
        const place = places[index];
        if (place === undefined || !label) return null;
        const wanted = place - cell / 2;
        const left = Math.min(Math.max(wanted, margin), width - margin - cell);
        const textAlign = (['right', 'center', 'left'] as const)[1 + Math.sign(left - wanted)];
        return (
          <Text
            key={index}
            numberOfLines={1}
            className="absolute text-[10px] text-text-700"
            style={{ left, width: cell, textAlign }}
          >
            {label}
          </Text>
        );
      })}
    </View>
  );
}
