/** What gives way to the lens does so dot by dot, so that no edge is seen. */
export const dots = /* glsl */ `
float dots() {
  return fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584))));
}`;

/** Asks whether a still thing at this place hides whom the lens follows. */
export const givesWay = /* glsl */ `
uniform vec4 uFollowed;
${dots}

// What the lens would cut into does: walls keep it farther off. A post does too, but no wall along which one looks. Toward him the
// gap gets narrower: a wall beside which he stands stays whole.
bool givesWay(vec3 place) {
  if (uFollowed.w > 0.0 && distance(place, cameraPosition) < mix(0.16, 0.2, dots())) return true;
  vec3 n = normalize(cross(dFdx(place), dFdy(place)));
  vec3 line = uFollowed.xyz - cameraPosition;
  float far = length(line);
  line /= far;
  vec3 spot = place - cameraPosition;
  float along = dot(spot, line);
  spot -= along * line;
  spot.y *= 0.45;
  float width = min(uFollowed.w, 0.3 + 0.25 * (far - along));
  return along > 0.0 && along < far && length(spot) < width * (0.7 + 0.3 * dots()) && abs(dot(n, line)) > 0.25;
}`;
