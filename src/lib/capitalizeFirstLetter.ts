export const capitalizeFirstLetter = <Text extends string | null | undefined>(text: Text) =>
  text && text.charAt(0).toUpperCase() + text.slice(1);
