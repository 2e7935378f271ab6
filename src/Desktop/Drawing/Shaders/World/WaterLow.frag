#version 330
// As in full quality: red is the way to the bank, green how clear the water is. Rings around those who wade would take too long.

in vec3 world;
in vec4 paint;
uniform vec3 shallow, deep;
uniform float time;
out vec4 result;

void main() {
  float bank = paint.r * 6., wave = sin(world.x * 1.9 + time) * sin(world.z * 1.7 - time);
  vec3 c = sqrt(mix(shallow, deep, smoothstep(0., 3.6, bank) * (1. - paint.g)));
  float foam = smoothstep(.34, .26, bank + .12 * wave);
  float dense = max(1. - .45 * paint.g, foam);
  result = vec4(c * dense + foam * .35, dense);
}
