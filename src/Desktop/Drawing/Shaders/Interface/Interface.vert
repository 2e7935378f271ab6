#version 330
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in float kind;
layout(location = 3) in vec4 colour;
uniform vec2 scale;

out vec2 at;
out vec4 tint;
flat out float isGlyph;

void main() {
  at = uv;
  isGlyph = kind;
  tint = vec4(colour.rgb * colour.a, colour.a);
  gl_Position = vec4(position.xy * scale - vec2(1, sign(scale.y)), 0, 1);
}
