#version 330
// Four samples a pixel, glow, a touch more colour, darker corners.
in vec2 at;
uniform sampler2D source, near, far;
uniform vec2 pixel;
uniform float corners, up;
out vec4 result;

vec3 tone(vec3 x) {
  x *= Exposure;
  return pow(clamp(x * (2.51 * x + .03) / (x * (2.43 * x + .59) + .14), 0., 1.), vec3(1. / 2.2));
}

void main() {
  vec2 p = vec2(at.x, up > 0. ? at.y : 1. - at.y);
  vec3 glow = texture(near, p).rgb * .5 + texture(far, p).rgb * .55;
  vec4 c = vec4(0);
  for (int i = 0; i < 4; i++) {
    vec4 s = texture(source, p + pixel * (vec2(i & 1, i >> 1) - .5));
    c += vec4(tone(s.rgb + glow * s.a), s.a) / 4.;
  }
  c.rgb = mix(vec3(dot(c.rgb, vec3(.3, .6, .1))), c.rgb, Purity);
  vec2 v = p - .5;
  result = vec4(c.rgb * (1. - dot(v, v) * corners), c.a);
}
