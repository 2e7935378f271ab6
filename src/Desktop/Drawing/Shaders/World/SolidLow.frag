#version 330
// Solid things in low quality. Only cover thins out: its pixels are painted before it is known which of them are seen,
// and so cost more.
#ifdef ThinsOut
#include "World/Speckle.glsl"
#include "World/ThinOut.glsl"
#endif

in vec3 world;
in vec4 paint;
flat in vec3 shine;
uniform vec4 tint;
out vec4 result;

void main() {
  // Nearly the tones of full quality: bright in the middle, soft towards white.
  vec3 c = paint.rgb * shine;
  result = vec4(c * (1.97 - c) * tint.a, tint.a);
#ifdef ThinsOut
  thinOut(world);
#endif
}
