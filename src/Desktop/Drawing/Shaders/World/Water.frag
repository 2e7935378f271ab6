#version 330
// The red of the water is the way to the bank, which places the foam. Its green is how clear it is: one wades there, and sees the ground.
#include "World/Speckle.glsl"
#include "World/Shadows.glsl"

in vec3 world;
in vec4 paint;
uniform vec3 shallow, deep;
uniform float time;
uniform vec4 inSight[MostInSight];
out vec4 result;

// The rings on the water around whoever wades: one stays at his legs, one runs away from them.
float rings(vec2 p) {
  float near = 1e6;
  for (int i = 0; i < MostInSight; i++) {
    vec2 way = p - inSight[i].xz;
    near = min(near, dot(way, way) / max(inSight[i].w, .001));
  }
  float way = sqrt(near), far = fract(time * .7);
  return max(.8 * smoothstep(.12, .04, abs(way - .5)), (1. - far) * smoothstep(.09, .02, abs(way - .55 - far)));
}

void main() {
  vec2 p = world.xz;
  float wave = sin(p.x * 1.9 + time * 1.3 + sin(p.y * 1.3 + time)) * sin(p.y * 1.7 - time * 1.1 + sin(p.x * 1.1));
  float away = paint.r * 6., open = lit(world, vec3(0, 1, 0));
  vec3 c = mix(shallow, deep, smoothstep(0., 3.6, away + wave * .25) * (1. - paint.g)) * (.5 + .7 * open);
  float edge = away + .12 * wave;
  float foam = smoothstep(.34, .26, edge) + .55 * smoothstep(.09, .04, abs(edge - .72)) * step(.1, sin(p.x * 1.7 + p.y * 2.1 + time));
  foam += smoothstep(.9, .94, wave) * .3 * smoothstep(.8, 1.6, away);
  foam = min(paint.g > 0. ? max(foam, rings(p)) : foam, 1.);
  float dense = max(1. - .45 * paint.g, foam);
  result = vec4(c * dense + foam * vec3(.62, .78, .82) * (.45 + .55 * open), dense);
}
