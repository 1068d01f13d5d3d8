export const getAndroidId = (): string | null => null;

export const isPhysicalDevice = (): boolean => true;

export const getInstalledVersion = (): string | null => null;

export const getDeviceLanguage = (): string | null => navigator.language?.split('-')[0] || null;
