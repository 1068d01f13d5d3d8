import { PortalHost, PortalProvider, usePortal } from '@gorhom/portal';
import {
  NavigationContainerRefContext,
  NavigationContext,
  NavigationRouteContext,
} from '@react-navigation/native';
import { use, useId, useLayoutEffect, type ReactNode } from 'react';
import { View } from 'react-native';

import { MainDeviceAllowContext } from '@/components/security/MainDeviceAllow';
import { OwnFailure, useOwnFailure } from '@/components/ui/ownFailure';
import { covered } from '@/platform/covered';

import { useOpenSheets } from './openSheets';

/** Holds the screens and, above them, the hosts that sheets are drawn in: "message", "two" and the default one. */
export function AppPortalProvider({ children }: { children: ReactNode }) {
  const isCovered = useOpenSheets().length > 0;
  return (
    <PortalProvider>
      <View className="flex-1" {...covered(isCovered)}>
        {children}
      </View>
      <PortalHost name="message" />
      <PortalHost name="two" />
    </PortalProvider>
  );
}

interface SheetPortalProps {
  hostName?: string;
  children: ReactNode;
}

/**
 * Draws its children in a host, where they find the navigation of the screen that they belong to
 * and the popup of the main device, whose provider stands between the hosts and the screens.
 */
export function SheetPortal({ hostName, children }: SheetPortalProps) {
  const id = useId();
  const { addPortal, removePortal } = usePortal(hostName);
  const container = use(NavigationContainerRefContext);
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const mainDevice = use(MainDeviceAllowContext);
  const onFailure = useOwnFailure();

  // Before the next frame: a text field must not fall back to its old value meanwhile.
  useLayoutEffect(() => {
    addPortal(
      id,
      <NavigationContainerRefContext key={id} value={container}>
        <NavigationContext value={navigation}>
          <NavigationRouteContext value={route}>
            <MainDeviceAllowContext value={mainDevice}>
              <OwnFailure onFailure={onFailure}>{children}</OwnFailure>
            </MainDeviceAllowContext>
          </NavigationRouteContext>
        </NavigationContext>
      </NavigationContainerRefContext>,
    );
  }, [addPortal, id, children, container, navigation, route, mainDevice, onFailure]);
  useLayoutEffect(() => () => removePortal(id), [removePortal, id]);
  return null;
}
