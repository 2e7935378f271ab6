#version 330
// The red of the water is the way to the bank, which places the foam.

in vec3 world;
in vec4 paint;
uniform vec3 shallow, deep;
uniform float time;
out vec4 result;

void main() {
  float bank = paint.r * 6., wave = sin(world.x * 1.9 + time) * sin(world.z * 1.7 - time);
  vec3 c = sqrt(mix(shallow, deep, smoothstep(0., 3.6, bank)));
  result = vec4(c + smoothstep(.34, .26, bank + .12 * wave) * .35, 1);
}
