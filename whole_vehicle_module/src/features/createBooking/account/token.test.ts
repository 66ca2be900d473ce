/*
 * Checks that claims survive the round trip and that unreadable or absent tokens give null.
 */
import { Axios } from '@common/api/httpClient';
import { decodeJWT } from './token';

/**
 * The Thai letters take several bytes each, and the run of ? and > brings both _ and - into the
 * base64url payload.
 */
const CLAIMS = { company_id: 7, name: 'ร้าน ???>>>' };

test.each([
  [`Bearer a.${Buffer.from(JSON.stringify(CLAIMS)).toString('base64url')}.c`, CLAIMS],
  ['Bearer a.!.c', null],
  ['Bearer plain', null],
  [undefined, null],
])('the token %s', (token, claims) => {
  Axios.setAuthorizationHeader(token);
  expect(decodeJWT()).toEqual(claims);
});
