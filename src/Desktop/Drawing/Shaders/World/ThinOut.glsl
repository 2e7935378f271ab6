uniform vec4 _PlayerPos;
uniform vec3 eye;

// How much is left of what stands between the eye and the player's hero. Its shadow stays.
float left(vec3 world) {
  vec3 hero = _PlayerPos.xyz + vec3(0, 1, 0), sight = eye - hero;
  float along = dot(world - hero, sight) / dot(sight, sight);
  float aside = length(world - hero - sight * along) / (1. - along);
  return along > .03 && world.y > hero.y - .3 ? min(.25 + smoothstep(1.3, 2.1, aside), 1.) : 1.;
}

// Grain by grain: so it needs no order.
void thinOut(vec3 world) {
  if (speckle() > left(world)) discard;
}
