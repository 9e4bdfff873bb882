import { useRoute } from '@react-navigation/native';
import type {
  AppParamList,
  AuthStackParamList,
  OrderRatingParamList,
  ProductDetailsParamList,
} from './routes';

type Params = AppParamList & AuthStackParamList & OrderRatingParamList & ProductDetailsParamList;

/** A route that can be opened without params has none of them for certain. */
type ParamsOf<Name extends keyof Params> = [Params[Name]] extends [object]
  ? Params[Name]
  : Partial<NonNullable<Params[Name]>>;

const NO_PARAMS = {};

/** The params of the screen that the calling component is in: `useRouteParams<'OrderScreen'>()`. */
export const useRouteParams = <Name extends keyof Params>() =>
  (useRoute().params ?? NO_PARAMS) as ParamsOf<Name>;
