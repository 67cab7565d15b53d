import { HttpClient, provideHttpClient, withInterceptors } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { firstValueFrom } from 'rxjs';
import { Environment } from '@app/core/environment/environment';
import { errorInterceptor } from './error-interceptor';
import { pinnedInterceptor } from './pinned-interceptor';
import { readRefusal } from './refusal';

describe('requests on a phone', () => {
  const URL = `${Environment.BASE_BACKEND_WORKER}/config`;
  beforeEach(() => {
    vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true);
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(withInterceptors([errorInterceptor, pinnedInterceptor])),
        provideHttpClientTesting(),
      ],
    });
  });
  afterEach(() => vi.restoreAllMocks());

  const json = { 'Content-Type': 'application/json; charset=utf-8' };
  const html = { 'Content-Type': 'text/html' };

  it.each([
    ['an answer', () => new Response('{"code":0}', { headers: json }), { code: 0 }],
    ['a bare text', () => new Response('"600"', { headers: json }), '600'],
    ['an answer without its type', () => new Response('{"code":0}'), { code: 0 }],
    ['nothing', () => new Response(null, { status: 204 }), null],
    ['a refusal', () => new Response('{"code":7}', { status: 400, headers: json }), { error: { code: 7 } }],
    ["a proxy's page", () => new Response('<p>', { headers: html }), { status: 200, error: '<p>' }],
    ['no connection', () => Promise.reject(new Error('Connection lost')), { status: 0 }],
  ])('to the bank leave by its own client, which brings back %s', async (_, answer, expected) => {
    const send = vi.spyOn(window, 'fetch').mockImplementation(async () => answer());
    const answered = firstValueFrom(TestBed.inject(HttpClient).post(URL, { a: 1 }));
    const result = await answered.catch((failure) => failure);
    if (expected && typeof expected === 'object') expect(result).toMatchObject(expected);
    else expect(result).toBe(expected);
    expect(send.mock.calls).toEqual([[URL, expect.objectContaining({ method: 'POST', body: '{"a":1}' })]]);
  });

  it('that get no answer are not refused, whatever name the phone has for that', async () => {
    const lost = Object.assign(new Error('timeout'), { code: 'SocketTimeoutException' });
    vi.spyOn(window, 'fetch').mockRejectedValue(lost);
    const answered = firstValueFrom(TestBed.inject(HttpClient).post(URL, {}));
    expect(readRefusal(await answered.catch((failure) => failure))).toEqual({});
  });

  it('to anybody else stay in the web view', () => {
    TestBed.inject(HttpClient).get('https://maps.example/place').subscribe();
    TestBed.inject(HttpTestingController).expectOne('https://maps.example/place').flush({});
  });
});
