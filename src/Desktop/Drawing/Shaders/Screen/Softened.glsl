// Nine pixels along a line, read at five places between them.
vec4 softened(sampler2D picture, vec2 at, vec2 pixel) {
  return texture(picture, at) * .227 + (texture(picture, at + pixel * 1.385) + texture(picture, at - pixel * 1.385)) * .316
    + (texture(picture, at + pixel * 3.231) + texture(picture, at - pixel * 3.231)) * .0703;
}
