#version 330
// The passes of PartBloom: 0 takes what is bright, 1 blurs, 2 lays the glow over the picture, 3 adds two blurs up. What
// is see-through glows less, by the power "_AlphaPower" of its alpha.
#include "Screen/Glow.glsl"

uniform vec4 _colorThreshold, _AlphaPower, _AlpahFilter, _samplerScale, _bloomColor, _bloomFactor;
uniform sampler2D _BlurTex, _BlurTexTemp;

void main() {
#if Pass == 0
  vec4 c = around(.5);
  result = vec4(bright(c.rgb, _colorThreshold.rgb) * mix(1., pow(c.a, _AlphaPower.x), _AlpahFilter.x), 1);
#elif Pass == 1
  result = around(_samplerScale.x);
#elif Pass == 2
  result = lit(texture(picture, at), texture(_BlurTex, at).rgb * _bloomColor.rgb * _bloomFactor.x);
#else
  result = vec4(texture(picture, at).rgb + texture(_BlurTexTemp, at).rgb, 1);
#endif
}
