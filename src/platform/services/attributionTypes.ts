/** The ad network and the campaign that brought the customer. */
interface Campaign {
  media_source?: string;
  campaign?: string;
}

export interface InstallConversion {
  data?: Campaign & { is_first_launch?: boolean | string; af_status?: string };
}

export interface AppOpenAttribution {
  data?: Campaign;
}

/** What the attribution service found out about a link that it has seen. */
export interface DeepLinkResult {
  deepLinkStatus: string;
  /** The link was followed before the app was installed. */
  isDeferred?: boolean;
  data?: Campaign & { deep_link_value?: string };
}

/** What the played phone's SDK reports once it is started. */
export interface AttributionResults {
  conversion?: InstallConversion;
  deepLink?: DeepLinkResult;
  appOpen?: AppOpenAttribution;
}

interface AttributionOptions {
  devKey: string;
  isDebug: boolean;
  appId: string;
  onInstallConversionDataListener: boolean;
  onDeepLinkListener: boolean;
  /** In seconds. */
  timeToWaitForATTUserAuthorization: number;
}

/** The service that tells which campaign brought a customer. Add listeners before `initSdk`. */
export interface Attribution {
  onInstallConversionData: (listener: (conversion: InstallConversion) => void) => void;
  onDeepLink: (listener: (result: DeepLinkResult) => void) => void;
  onAppOpenAttribution: (listener: (result: AppOpenAttribution) => void) => void;
  initSdk: (options: AttributionOptions) => Promise<void>;
  setCurrencyCode: (code: string) => void;
  setCustomerUserId: (id: string) => void;
  logEvent: (name: string, values: Record<string, unknown>) => Promise<void>;
  getDeviceId: () => Promise<string | undefined>;
}
