// The part of the picture that is shown.
uniform vec4 part;

// Where in it we are: from 0 to 1, counted from below.
vec2 place() {
  vec2 share = (at - part.xy) / part.zw;
  return vec2(share.x, 1. - share.y);
}
