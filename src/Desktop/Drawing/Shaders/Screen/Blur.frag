#version 330
#include "Screen/Softened.glsl"

in vec2 at;
uniform sampler2D source;
uniform vec2 pixel;
out vec4 result;

void main() { result = vec4(softened(source, at, pixel).rgb, 1); }
