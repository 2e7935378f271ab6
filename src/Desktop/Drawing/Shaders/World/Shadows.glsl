uniform sampler2D shadowMap;
uniform vec4 sunView[4];
uniform float shadowSoft;

// How much of the sun reaches a place, from 0 to 1.
float lit(vec3 p, vec3 n) {
  p += n * .04;
  vec3 s = (p.x * sunView[0] + p.y * sunView[1] + p.z * sunView[2] + sunView[3]).xyz * .5 + .5;
  if (s.x < 0. || s.y < 0. || s.x > 1. || s.y > 1.) return 1.;
  float a = speckle() * 6.283, sum = 0.;
  mat2 turn = mat2(cos(a), sin(a), -sin(a), cos(a));
  const vec2 taps[8] = vec2[](vec2(-.7, .1), vec2(.3, -.8), vec2(.75, .4), vec2(-.2, .75), vec2(-.4, -.5), vec2(.1, .15), vec2(.9, -.3), vec2(-.9, -.4));
  for (int i = 0; i < 8; i++) sum += s.z - .0009 > texture(shadowMap, s.xy + turn * taps[i] * shadowSoft).r ? 0. : 1.;
  return sum / 8.;
}
