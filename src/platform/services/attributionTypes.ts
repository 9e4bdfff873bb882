/** What the attribution service found out about a link that it has seen. */
export interface DeepLinkResult {
  deepLinkStatus: string;
  /** The link was followed before the app was installed. */
  isDeferred?: boolean;
  data?: { deep_link_value?: string; media_source?: string; campaign?: string };
}
