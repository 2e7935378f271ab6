#version 330
// One colour all over. InFloats: for a picture that is brought to the screen later, and counts light, not colour.

uniform vec4 tint;
out vec4 result;

void main() {
#ifdef InFloats
  result = vec4(pow(tint.rgb, vec3(2.2)) * 1.6, 1);
#else
  result = vec4(tint.rgb, 1);
#endif
}
