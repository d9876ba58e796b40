import type { Material } from '../../engine/materials/Material.ts';

/** What a model can look like: as it is, and in three ways that show it through walls. */
export type LookKey = 'DefaultMat' | 'PerMat' | 'XRayMat' | 'PerXrayMat';
export type Looks = Record<LookKey, Material>;

/** The looks of each model, made once and shared by all that wear it. Names are those of the models' nodes. */
export const MaterialCache: Record<string, Looks> = {};
