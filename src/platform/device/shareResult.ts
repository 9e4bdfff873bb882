/** Only iOS reports the chosen target or a dismissal; Android always gives a null `activityType`. */
export type ShareResult =
  | { action: 'sharedAction'; activityType: string | null }
  | { action: 'dismissedAction' };
