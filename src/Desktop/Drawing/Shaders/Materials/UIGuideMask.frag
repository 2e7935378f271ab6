#version 330
// Cuts a hole of any shape into what covers the screen.
#include "Interface/Plain.glsl"
#include "Interface/Place.glsl"

uniform vec4 _MaskRect;
uniform sampler2D _Mask;

void main() {
  vec2 share = (place() - _MaskRect.xy) / max(_MaskRect.zw - _MaskRect.xy, vec2(1e-5));
  bool inside = all(greaterThanEqual(share, vec2(0.))) && all(lessThanEqual(share, vec2(1.)));
  result = plain() * (inside ? 1. - texture(_Mask, vec2(share.x, 1. - share.y)).a : 1.);
}
