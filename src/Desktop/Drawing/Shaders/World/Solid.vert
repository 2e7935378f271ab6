#version 330
// A corner of a solid thing. HasBones: its parts move on their own; else each copy has a place. LitByFace: the light of the whole face is worked
// out here, because a processor that draws has far fewer corners than pixels.

layout(location = 0) in vec3 position;
layout(location = 1) in vec4 colour;
layout(location = 2) in vec4 tag;

// Matrices arrive as four rows each.
uniform vec4 places[BoneCount * 4], camera[4], _PlayerPos;
uniform vec3 side;
uniform float time;

out vec3 world;
out vec4 paint;

#ifdef LitByFace
uniform vec3 sun, sunLight, sky, ground;
uniform vec4 tint;
flat out vec3 shine;
#endif

vec4 by(vec4 m0, vec4 m1, vec4 m2, vec4 m3, vec3 p) { return p.x * m0 + p.y * m1 + p.z * m2 + m3; }

// Tall grass moves with the wind and makes room for the player's hero.
void sway() {
  vec2 away = world.xz - _PlayerPos.xz;
  float near = length(away), bent = max(1.2 - near, 0.);
  world += vec3(sin(time * 1.6 + world.x * .8 + world.z * .5) * .09, 0, cos(time * 1.1 + world.z) * .05);
  world.xz += away / max(near, .05) * bent * .6;
  world.y -= bent * .5;
}

void main() {
  int mark = int(tag.x * 255. + .5);
#ifdef HasBones
  int bone = (mark & BoneMask) * 4;
#else
  int bone = gl_InstanceID * 4;
#endif
  world = by(places[bone], places[bone + 1], places[bone + 2], places[bone + 3], position).xyz;
#ifndef HasBones
  if ((mark & Sways) != 0) sway();
#endif
  paint = vec4((mark & TakesSideColor) != 0 ? colour.rgb * SideBrightness * side : colour.rgb, colour.a * 255. / FullGlow);
#ifdef LitByFace
  // The tones of low quality are paler than those of full: purer paint makes up for it.
  paint.rgb = clamp(mix(vec3(dot(paint.rgb, vec3(.3, .6, .1))), paint.rgb, 1.3), 0., 1.);
  // How the face lies is told by its last corner. Glowing parts stay bright whatever the light does.
  vec3 lying = (tag.yzw * 255. - 128.) / 127.;
  vec3 n = normalize(lying.x * places[bone].xyz + lying.y * places[bone + 1].xyz + lying.z * places[bone + 2].xyz);
  vec3 light = mix(ground, sky, n.y * .5 + .5) + sunLight * max(dot(n, sun), 0.);
  shine = min(mix(sqrt(light) * .58, vec3(.85), min(paint.a, 1.) * .8) * tint.rgb, .9);
#endif
  gl_Position = by(camera[0], camera[1], camera[2], camera[3], world);
}
