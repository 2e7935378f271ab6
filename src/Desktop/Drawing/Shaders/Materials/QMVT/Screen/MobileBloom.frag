#version 330
// The passes of MobileBloom: 0 takes what is bright, 1 blurs, 2 lays the glow over the picture.
#include "Screen/Glow.glsl"

uniform vec4 _Threshold, _BlurAmount, _BloomColor, _BloomAmount;
uniform sampler2D _BloomTex;

void main() {
#if Pass == 0
  result = vec4(bright(around(1.).rgb, vec3(_Threshold.x)), 1);
#elif Pass == 1
  result = around(_BlurAmount.x);
#else
  result = lit(texture(picture, at), texture(_BloomTex, at).rgb * _BloomColor.rgb * _BloomAmount.x);
#endif
}
