import { findDestination, type PushMessage } from './push-destination';

describe('where a push message leads', () => {
  const approval: PushMessage = { redirectType: 'openApp', redirectPath: 'kelvoAuth', extraData: 'x' };
  const security: PushMessage = { isIdNowSDKMsg: 'true', dataSdk: 'x', uuidTrx: 'u', authId: 'a' };
  const toApp = (redirectPath: string): PushMessage => ({ redirectType: 'openApp', redirectPath });
  const toLink = (redirectPath: string): PushMessage => ({ redirectType: 'openLink', redirectPath });
  const securityPage = ['/kelvo-auth', { extraData: 'x', uuidTransaction: 'u', authId: 'a' }];

  it.each([
    ['an approval that arrives', approval, false, undefined, ['/kelvo-auth', { extraData: 'x' }]],
    ['an approval tapped in time', approval, true, false, ['/kelvo-auth', { extraData: 'x' }]],
    ['an approval answered before', approval, true, true, undefined],
    ['an approval that the inbox lacks', approval, true, undefined, undefined],
    ["the security service's message", security, false, undefined, securityPage],
    ['payments', toApp('payments'), true, false, ['/home/payments']],
    ['an unknown page', toApp('constructor'), true, false, ['/home']],
    ['a message that only arrives', toApp('payments'), false, undefined, undefined],
    ['a message without a path', {}, true, false, undefined],
    ['a secure address', toLink('https://zelmar.example/a'), true, false, 'https://zelmar.example/a'],
    ['a script', toLink('javascript:alert(1)'), true, false, undefined],
    ['an open connection', toLink('http://zelmar.example'), true, false, undefined],
  ])('%s', (_name, message, tapped, isRead, expected) => {
    const entry = isRead === undefined ? undefined : { isRead };
    const destination = findDestination(message, tapped, entry);
    expect(destination && ('link' in destination ? destination.link : destination.route)).toEqual(expected);
  });
});
