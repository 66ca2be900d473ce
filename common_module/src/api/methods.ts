/**
 * HTTP method names and status numbers, kept as literal types.
 */
export const API_METHOD = {
  GET: 'GET',
  POST: 'POST',
  PUT: 'PUT',
  DELETE: 'DELETE',
  PATCH: 'PATCH',
} as const;

export const API_CODE = { SUCCESS: 200, NOT_FOUND: 400, SERVER_ERROR: 500 } as const;
