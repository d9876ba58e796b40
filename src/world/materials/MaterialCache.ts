import type { Material } from '../../engine/materials/Material.ts';

/** What a model can look like. */
export type LookKey = 'DefaultMat' | 'PerMat' | 'XRayMat' | 'PerXrayMat';

/** The looks of each model, made once and shared by all that wear it. Names are those of the models' nodes. */
export const MaterialCache: Record<string, Record<LookKey, Material>> = {};
