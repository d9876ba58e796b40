import { Vector4 as Base } from 'three';

export class Vector4 extends Base {}
