import type { IdType } from '@/state/enums/serverEnumerations';

interface IdentificationState {
  input: string;
  error: string;
  selectedIdType: IdType;
  isIdentificationInputValid: boolean;
}

type IdentificationAction =
  | { type: 'setInput' | 'setError'; payload: string }
  | { type: 'setSelectedIdType'; payload: IdType }
  | { type: 'setIsIdentificationInputValid'; payload: boolean };

export function identificationReducer(
  state: IdentificationState,
  { type, payload }: IdentificationAction,
): IdentificationState {
  switch (type) {
    case 'setInput':
      return { ...state, input: payload.trim(), error: '', isIdentificationInputValid: true };
    case 'setError':
      return { ...state, error: payload };
    case 'setSelectedIdType':
      return { ...state, selectedIdType: payload };
    case 'setIsIdentificationInputValid':
      return { ...state, isIdentificationInputValid: payload };
  }
}
