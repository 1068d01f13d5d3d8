import type {
  BottomTabBarButtonProps,
  BottomTabNavigationOptions,
} from '@react-navigation/bottom-tabs';
import { Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useColors } from '@/components/theme/ColorMode';
import { Icon, type IconName } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';

const BAR_HEIGHT = 60;

/** React Navigation's button would draw a link in the browser; the app's own is alike everywhere. */
function TabButton({ children, style, onPress, ...rest }: BottomTabBarButtonProps) {
  return (
    <ChoicePressable
      role="tab"
      aria-selected={rest['aria-selected']}
      aria-label={rest['aria-label']}
      testID={rest.testID}
      // The names never grow. iPhones with large text show them in a view of their own at a long press.
      accessibilityShowsLargeContentViewer={rest.accessibilityShowsLargeContentViewer}
      accessibilityLargeContentTitle={rest.accessibilityLargeContentTitle}
      // It reads no event.
      onPress={onPress as () => void}
      // Narrow phones need the whole width for the names.
      style={[style, { paddingHorizontal: 0 }]}
    >
      {children}
    </ChoicePressable>
  );
}

/** Seven kana in a row are one word, and a little wider than a fifth of a narrow phone. */
const LONG_KANA_WORD = /[\u30a0-\u30ff]{7}/;

/** Long names take a second line on narrow phones. */
const TabName: BottomTabNavigationOptions['tabBarLabel'] = ({ color, children }) => (
  <Text
    numberOfLines={2}
    allowFontScaling={false}
    className="pt-0.5 pb-1 text-center text-[10px] leading-[11px] font-medium"
    style={{ color, letterSpacing: LONG_KANA_WORD.test(children) ? -1 : 0 }}
  >
    {children}
  </Text>
);

export const tabGlyph = (
  name: IconName,
  fixedSize?: number,
): BottomTabNavigationOptions['tabBarIcon'] =>
  function TabGlyph({ color, size }) {
    return <Icon name={name} color={String(color)} size={fixedSize ?? size} />;
  };

/** The look of the bar at the bottom, for both sides of the app. */
export function useTabBarOptions(activeColor: string): BottomTabNavigationOptions {
  const colors = useColors();
  const { bottom } = useSafeAreaInsets();
  return {
    headerShown: false,
    tabBarButton: TabButton,
    tabBarActiveTintColor: activeColor,
    tabBarInactiveTintColor: colors.text500,
    tabBarLabel: TabName,
    tabBarLabelPosition: 'below-icon',
    tabBarStyle: {
      height: BAR_HEIGHT + bottom,
      paddingBottom: bottom,
      borderTopWidth: 0,
      elevation: 0,
      boxShadow: 'none',
      backgroundColor: colors.background0,
    },
  };
}
