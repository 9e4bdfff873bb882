import { createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** The navigation as code outside the screens sees it; not ready until its container is mounted. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();
