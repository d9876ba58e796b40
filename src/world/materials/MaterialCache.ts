import type { Material } from '../../engine/materials/Material.ts';

/** What a model can look like: as it is, and in three ways that show it through walls. */
export type LookKey = 'DefaultMat' | 'PerMat' | 'XRayMat' | 'PerXrayMat';
export type Looks = Record<LookKey, Material>;

/** The materials of each model, created once and shared by all its copies. The keys are the names of the models' nodes. */
export const MaterialCache: Record<string, Looks> = {};
