import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { HttpService } from '@app/core/http/http-service';
import { HomePreloaderService } from './home-preloader-service';

const accounts = ['/passive/detail/saving', '/passive/detail/cts', '/financialsoffers/ruooffers'];
const cards = ['/admin/user/dataprofile', '/product/active/v2/consolidate'];

describe("home's figures", () => {
  it.each([
    ['/home/transfer', '/api/productshbk/passive/detail/ctssaving', [...accounts, ...cards]],
    ['/home/on-of-cards', '/api/productshbk/product/active/v2/consolidate', accounts],
    ['/home/transfers', '/api/productshbk/product/active/v2/consolidate', []],
    ['/home', '/api/productshbk/passive/detail/ctssaving', []],
  ])('on %s, after %s', async (url, request, expected) => {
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
    await TestBed.inject(HomePreloaderService).preloadCallHomeRequests(request);
    expect(asked.map((path) => expected.find((one) => path.endsWith(one)))).toEqual(
      expect.arrayContaining(expected),
    );
    expect(asked).toHaveLength(expected.length);
  });
});
