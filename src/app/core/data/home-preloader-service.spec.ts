import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { HttpService } from '@app/core/http/http-service';
import { HomePreloaderService } from './home-preloader-service';
import { ObserverService } from './observer-service';

const bothSavings = '/api/productshbk/passive/detail/ctssaving';
const consolidate = '/api/productshbk/product/active/v2/consolidate';
const accounts = ['/passive/detail/saving', '/passive/detail/cts', '/financialsoffers/ruooffers'];
const cards = ['/admin/user/dataprofile', '/product/active/v2/consolidate'];

describe("home's figures", () => {
  it.each([
    ['/home/transfer', bothSavings, '/home/transfer', [...accounts, ...cards]],
    ['/home/on-of-cards', consolidate, '/home/on-of-cards', accounts],
    ['/home/transfers', consolidate, '/home/transfers', []],
    ['/home/transfer', bothSavings, '/home', []],
  ])('after %s has asked for %s, and the customer is on %s', async (page, request, url, expected) => {
    const asked: string[] = [];
    const answer = async (path: string) => {
      asked.push(path);
      return { names: 'ANA', customerId: '1' };
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: Router, useValue: { url } },
        { provide: HttpService, useValue: { get: answer, query: answer, post: answer } },
      ],
    });
    await TestBed.inject(HomePreloaderService).preloadCallHomeRequests(request, page);
    expect(asked.map((path) => expected.find((one) => path.endsWith(one)))).toEqual(
      expect.arrayContaining(expected),
    );
    expect(asked).toHaveLength(expected.length);
    // Then home asks by itself.
    expect(TestBed.inject(ObserverService).current_value()).toBe(url === '/home');
  });
});
