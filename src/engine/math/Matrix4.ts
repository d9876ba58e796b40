import { Matrix4 as Base } from 'three';

export class Matrix4 extends Base {}
