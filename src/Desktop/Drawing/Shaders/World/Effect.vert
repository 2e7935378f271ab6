#version 330
// A corner of an effect's quad. "what" is the shape, its progress and one further number.

layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec3 what;
layout(location = 3) in vec4 colour;
uniform vec4 camera[4];

out vec2 place;
flat out vec3 kind;
flat out vec4 paint;
flat out vec2 turn;

void main() {
  place = uv;
  kind = what;
  paint = vec4(pow(colour.rgb, vec3(2.2)), colour.a * 255. / FullGlow);
  turn = vec2(cos(what.y), sin(what.y));
  gl_Position = position.x * camera[0] + position.y * camera[1] + position.z * camera[2] + camera[3];
}
