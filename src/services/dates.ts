export * from './dates/arithmetic';
export * from './dates/clock';
export * from './dates/compare';
export * from './dates/durations';
export * from './dates/format';
export * from './dates/ranges';
