/*
 * Joins the endpoint lists of the api modules into one array, which `createApi` loops over to
 * register each method and path.
 */
import { account } from './api/account.ts';
import { activities } from './api/activities.ts';
import { battles } from './api/battles.ts';
import { configuration } from './api/configuration.ts';
import { content } from './api/content.ts';
import { guestSync } from './api/guestSync.ts';
import { progress } from './api/progress.ts';
import { rewards } from './api/rewards.ts';
import { signIn } from './api/signIn.ts';
import { userCentre } from './api/userCentre.ts';
import { workbook } from './api/workbook.ts';
import { wrongBook } from './api/wrongBook.ts';

/**
 * Has no annotation, since `Endpoint[]` would widen each path to a plain string.
 */
export const endpoints = [
  ...userCentre,
  ...account,
  ...progress,
  ...guestSync,
  ...wrongBook,
  ...workbook,
  ...content,
  ...battles,
  ...activities,
  ...rewards,
  ...signIn,
  ...configuration,
];
