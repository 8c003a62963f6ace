import { buildSettings } from '@/platform/buildSettings';
import { dynamicConfig, dynamicSharedConfig, type EnvironmentConfig } from './environments';
import { LocalStaticDevStorage } from './localStaticDevStorage';

type Settings = Omit<Required<EnvironmentConfig>, keyof typeof dynamicSharedConfig> &
  typeof dynamicSharedConfig;

export const isTest = () => buildSettings.IS_TEST_APP === 'true';
export const isStaging = () => buildSettings.ENV_TYPE === 'staging' || isTest();
/** Builds for testers may choose their environment while they run, as developer builds do. */
export const isQA = isStaging;

function environmentName(): string {
  const mayChoose = Boolean(buildSettings.IS_DEV) || isQA();
  return (mayChoose && LocalStaticDevStorage.get('ENV')) || buildSettings.ENV_TYPE || '';
}

/** A setting's value; the empty text when nothing holds it. The later source wins, whatever its value. */
export function getEnv<Name extends keyof Settings>(name: Name): Settings[Name];
export function getEnv(name: string): string;
export function getEnv(name: string): unknown {
  const sources = [
    globalThis.process?.env,
    buildSettings,
    dynamicSharedConfig,
    dynamicConfig[environmentName()],
  ];
  const source = sources.findLast((candidate) => candidate && Object.hasOwn(candidate, name));
  return (source as Record<string, unknown> | undefined)?.[name] ?? '';
}
