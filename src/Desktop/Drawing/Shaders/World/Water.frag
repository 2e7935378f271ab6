#version 330
// The red of the water is the way to the bank, which places the foam.
#include "World/Speckle.glsl"
#include "World/Shadows.glsl"

in vec3 world;
in vec4 paint;
uniform vec3 shallow, deep;
uniform float time;
out vec4 result;

void main() {
  vec2 p = world.xz;
  float wave = sin(p.x * 1.9 + time * 1.3 + sin(p.y * 1.3 + time)) * sin(p.y * 1.7 - time * 1.1 + sin(p.x * 1.1));
  float away = paint.r * 6., open = lit(world, vec3(0, 1, 0));
  vec3 c = mix(shallow, deep, smoothstep(0., 3.6, away + wave * .25)) * (.5 + .7 * open);
  float edge = away + .12 * wave;
  float foam = smoothstep(.34, .26, edge) + .55 * smoothstep(.09, .04, abs(edge - .72)) * step(.1, sin(p.x * 1.7 + p.y * 2.1 + time));
  foam += smoothstep(.9, .94, wave) * .3 * smoothstep(.8, 1.6, away);
  result = vec4(c + min(foam, 1.) * vec3(.62, .78, .82) * (.45 + .55 * open), 1);
}
