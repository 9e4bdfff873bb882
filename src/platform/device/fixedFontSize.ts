// In a browser the customer enlarges the whole page.
export {};
