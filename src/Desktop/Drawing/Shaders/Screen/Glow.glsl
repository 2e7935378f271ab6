// What the three kinds of glow that cameras can carry have in common. "picture" is the picture that a pass reads; sizes
// are counted in its pixels.
in vec2 at;
uniform sampler2D picture;
out vec4 result;

vec2 pixel() { return 1. / vec2(textureSize(picture, 0)); }

vec4 around(float reach) {
  vec2 p = pixel() * reach;
  return (texture(picture, at + p * vec2(-1, -1)) + texture(picture, at + p * vec2(1, -1))
    + texture(picture, at + p * vec2(-1, 1)) + texture(picture, at + p)) / 4.;
}

vec3 bright(vec3 c, vec3 threshold) {
  vec3 over = max(c - threshold, 0.) / max(1. - threshold, .001);
  return over * over * over * over;
}

vec4 lit(vec4 c, vec3 light) { return vec4(c.rgb + light * (1. - c.rgb), c.a); }
