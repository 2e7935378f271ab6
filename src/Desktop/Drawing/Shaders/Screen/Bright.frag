#version 330
// Only what is brighter than paper.
in vec2 at;
uniform sampler2D source;
uniform vec2 pixel;
out vec4 result;

void main() {
  vec3 sum = vec3(0);
  for (int i = 0; i < 4; i++) {
    vec3 c = texture(source, at + pixel * (vec2(i & 1, i >> 1) * 2. - 1.)).rgb;
    float top = max(c.r, max(c.g, c.b));
    sum += min(c * max(top - 1.6, 0.) / max(top, .001), vec3(5));
  }
  result = vec4(sum / 4., 1);
}
