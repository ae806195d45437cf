import type { ApiPathKey } from '../core/api/api-paths';

/** Sample answers by endpoint, as the API client would hand them to its caller. */
export type MockApiFixtures = Partial<Record<ApiPathKey, unknown>>;

const fixtures: MockApiFixtures = {};

export default fixtures;
