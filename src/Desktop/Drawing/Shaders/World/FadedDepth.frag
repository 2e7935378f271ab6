#version 330
// Paints nothing and keeps only how far away it is what fades before a hero: so each place is painted once.
#include "World/Speckle.glsl"
#include "World/ThinOut.glsl"

in vec3 world;
out vec4 result;

void main() {
  if (left(world) >= 1.) discard;
  result = vec4(0);
}
