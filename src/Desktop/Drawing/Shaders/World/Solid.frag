#version 330
// Solid things in full quality: a slightly different tint for each triangle, light along the edges, highlights, shadows.
// IsWhole: only what doesn't fade before a hero. IsFaded: only the rest.
#include "World/Speckle.glsl"
#include "World/Shadows.glsl"
#if defined(ThinsOut) || defined(IsWhole) || defined(IsFaded)
#include "World/ThinOut.glsl"
#else
uniform vec3 toEye;
#endif

in vec3 world;
in vec4 paint;
uniform vec3 sun, sunLight, sky, ground;
uniform vec4 tint;
uniform float facing;
out vec4 result;

void main() {
  vec3 n = facing * normalize(cross(dFdx(world), dFdy(world)));
#ifdef IsWhole
  if (left(world) < 1.) discard;
#endif
#ifdef IsFaded
  float share = left(world);
  if (share >= 1.) discard;
#endif
  float grain = fract(sin(float(gl_PrimitiveID) * 12.9898) * 43758.5453);
  vec3 base = pow(paint.rgb * tint.rgb, vec3(2.2)) * (.95 + .1 * grain);
  float towards = max(dot(n, sun), 0.), open = towards > 0. ? lit(world, n) : 0.;
  vec3 c = base * (mix(ground, sky, n.y * .5 + .5) + sunLight * towards * open);
  // A face that looks straight at the eye may come out a little over 1: below zero a power is no number, and glows.
  float rim = pow(1. - clamp(dot(n, toEye), 0., 1.), EdgePower) * (.5 + .5 * n.y);
  c += base * rim * sky * EdgeStrength + pow(max(dot(n, normalize(toEye + sun)), 0.), GlossPower) * open * GlossStrength;
  c = mix(c, base * (GlowBrightness + paint.a * GlowGrowth) * (.5 + .3 * n.y + .55 * towards + .3 * rim), min(paint.a, 1.) * GlowShare);
  result = vec4(c * tint.a, tint.a);
#ifdef IsFaded
  result *= share;
#endif
#ifdef ThinsOut
  thinOut(world);
#endif
}
