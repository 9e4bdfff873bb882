/** The attribution SDK's result for a deep link. */
export interface DeepLinkResult {
  deepLinkStatus: string;
  /** The link was followed before the app was installed. */
  isDeferred?: boolean;
  data?: { deep_link_value?: string; media_source?: string; campaign?: string };
}
