/** When an AI hider uses its special skill. One less than the role's column `orient`. */
export enum CareerType {
  reconnoitre,
  Containment,
  Compression_resistance,
  bring_a_patient_out_of_danger,
  auxiliary,
}
