/**
 * Things that hide the player's figure are removed pixel by pixel, so that no edge is visible. Returns the pixel's place in
 * the order in which that happens, from 0 to 1. Each quarter of the order is an even grid.
 */
export const dots = /* glsl */ `
float dots() {
  vec2 fine = mod(floor(gl_FragCoord.xy), 4.0);
  vec2 coarse = floor(0.5 * fine);
  return fract(0.5 * fine.x + 0.75 * fine.y * fine.y) + 0.25 * fract(0.5 * coarse.x + 0.75 * coarse.y * coarse.y);
}`;

/** Whether a part of the scenery at this place hides the figure that the camera follows. */
export const givesWay = /* glsl */ `
uniform vec4 uFollowed;
${dots}

// Always true very close to the camera. Otherwise true around the line to the figure, for posts but not for walls that
// run along the line of sight. The gap gets narrower toward the figure, so a wall next to it stays complete, and toward
// the camera, where little is needed to see all of the figure: a wardrobe that the camera looks past stays shut.
bool givesWay(vec3 place) {
  vec3 n = normalize(cross(dFdx(place), dFdy(place)));
  if (uFollowed.w > 0.0 && distance(place, cameraPosition) < mix(0.16, 0.2, dots())) return true;
  vec3 line = uFollowed.xyz - cameraPosition;
  float far = length(line);
  line /= far;
  vec3 spot = place - cameraPosition;
  float along = dot(spot, line);
  spot -= along * line;
  spot.y *= 0.45;
  float width = min(uFollowed.w * min(1.0, 1.5 * along / far), 0.3 + 0.25 * (far - along));
  if (along <= 0.0 || along >= far || length(spot) >= width * (0.7 + 0.3 * dots())) return false;
  // Horizontal surfaces near the camera. The top of a wardrobe would otherwise leave bars across the picture.
  bool isLedge = along < 1.2 && abs(n.y) > 0.5;
  bool isOnLine = along < 1.0 && length(spot.xz) < 0.1 + 0.05 * dots();
  return isLedge || isOnLine || abs(dot(n, line)) > 0.2 + 0.1 * dots();
}`;
