#version 330
// Full up to an angle, clockwise from the top, and fainter beyond it; a light runs ahead of the edge.
#include "Interface/Plain.glsl"
#include "Interface/Place.glsl"

uniform vec4 _Angle, _TransparencyMask, _FlowlightColor, _FlowAngle;

void main() {
  vec2 way = place() - .5;
  float angle = mod(degrees(atan(way.x, way.y)) + 360., 360.), soft = .6;
  float done = 1. - smoothstep(_Angle.x - soft, _Angle.x + soft, angle);
  float light = done * smoothstep(_Angle.x - _FlowAngle.x, _Angle.x, angle);
  vec4 colour = plain();
  result = colour * mix(_TransparencyMask.x, 1., done) + vec4(_FlowlightColor.rgb * _FlowlightColor.a, 0.) * light * colour.a;
}
