import type { Agency } from '@app/core/data/agencies-service';

/** `distance` is a text, absent while nobody knows where the visitor is. */
export type Branch = Agency & { distance?: string };
