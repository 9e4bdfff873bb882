/** The whole application state: one entry a slice, each typed by the feature that owns it. */
// oxlint-disable-next-line typescript/no-empty-object-type -- slices add themselves as they land
export interface RootState {}
