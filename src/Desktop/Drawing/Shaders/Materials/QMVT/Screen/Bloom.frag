#version 330
// The passes of GlowOfCamera: 0 lays the glow over the picture, 1 takes what is bright, 2 and 3 blur upwards and
// sideways, 4 and 5 do so with fewer reads.
#include "Screen/Glow.glsl"
#include "Screen/Softened.glsl"

// Reach of the blur, how much glows below the threshold, threshold, strength.
uniform vec4 _Parameter;
uniform sampler2D _Bloom;

void main() {
#if Pass == 0
  result = lit(texture(picture, at), texture(_Bloom, at).rgb);
#elif Pass == 1
  vec4 c = around(1.);
  result = vec4((bright(c.rgb, vec3(_Parameter.z)) + bright(c.rgb, vec3(0)) * _Parameter.y) * _Parameter.w, 1);
#elif Pass == 2
  result = softened(picture, at, pixel() * vec2(0, _Parameter.x));
#elif Pass == 3
  result = softened(picture, at, pixel() * vec2(_Parameter.x, 0));
#elif Pass == 4
  result = (around(_Parameter.x) + texture(picture, at)) / 2.;
#else
  result = (around(_Parameter.x * 2.) + texture(picture, at)) / 2.;
#endif
}
