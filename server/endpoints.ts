import { userCentre } from './api/userCentre.ts';
import type { Endpoint } from './endpoint.ts';

export const endpoints: readonly Endpoint[] = [...userCentre];
