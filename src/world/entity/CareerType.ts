/** When an AI hider uses its special skill. The values are one less than those in the role's column `orient`. */
export enum CareerType {
  reconnoitre,
  Containment,
  Compression_resistance,
  bring_a_patient_out_of_danger,
  auxiliary,
}
