import { useAppSelector } from '../access';
import { selectFeatureFlags, selectLocaleConfig } from '../session/sessionSelectors';
import type { FeatureConfig, FlagKey } from './featureFlags';

export function useFeatureConfig(key: FlagKey): FeatureConfig | undefined {
  return useAppSelector((state) => selectFeatureFlags(state)[key]);
}

export function useFeatureFlag(key: FlagKey): boolean {
  return useAppSelector((state) => selectFeatureFlags(state)[key]?.isEnabled ?? false);
}

/** The setting's metadata entry for the session's language, or `fallback`. */
export function useFeatureConfigWithLanguageCode<Value>({
  featureFlag,
  fallback,
}: {
  featureFlag: FlagKey;
  fallback: Value;
}): Value {
  const config = useFeatureConfig(featureFlag);
  const languageCode = useAppSelector((state) => selectLocaleConfig(state).languageCode);
  if (!config?.isEnabled) return fallback;
  return (config.metadata?.[languageCode ?? 'pt'] as Value | undefined) ?? fallback;
}
