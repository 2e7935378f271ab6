in vec2 at;
in vec4 tint;
flat in float isGlyph;
uniform sampler2D picture, glyphs;
out vec4 result;

// Pictures and letters share a shader, and so a draw call.
vec4 plain() { return tint * (isGlyph > .5 ? vec4(texture(glyphs, at).r) : texture(picture, at)); }
