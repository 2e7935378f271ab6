uniform vec4 _PlayerPos;
uniform vec3 eye;

// What stands between the eye and the player's hero thins out around him, grain by grain: so it needs no order, and the
// shadow stays.
void thinOut(vec3 world) {
  vec3 hero = _PlayerPos.xyz + vec3(0, 1, 0), sight = eye - hero;
  float along = dot(world - hero, sight) / dot(sight, sight);
  float aside = length(world - hero - sight * along) / (1. - along);
  if (along > .03 && world.y > hero.y - .3 && speckle() > .25 + smoothstep(1.3, 2.1, aside)) discard;
}
