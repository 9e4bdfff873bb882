import { createContext } from 'react';

export const ProductFeedbackScreenContext = createContext({ onBack: () => {} });
