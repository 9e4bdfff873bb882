// Nothing to do: browsers zoom the whole page, not the text alone.
export {};
