import { Environment } from '@app/core/environment/environment';

/** Lets FullStory record how the app is used. Only production counts: elsewhere it would record developers. */
export function startSessionRecording(): void {
  const { ENV, SESSION_RECORDING_ID } = Environment;
  if (!SESSION_RECORDING_ID || ENV !== 'production') return;

  Object.assign(window, {
    _fs_host: 'fullstory.com',
    _fs_script: 'edge.fullstory.com/s/fs.js',
    _fs_org: SESSION_RECORDING_ID,
    _fs_namespace: 'FS',
  });
  const script = document.createElement('script');
  script.async = true;
  script.crossOrigin = 'anonymous';
  script.src = 'https://edge.fullstory.com/s/fs.js';
  document.head.append(script);
}
