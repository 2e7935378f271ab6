uniform vec4 inSight[MostInSight];
uniform vec3 toEye;

// How much is left of what stands between the eye and a hero. Its shadow stays.
float left(vec3 world) {
  float least = 1.;
  for (int i = 0; i < MostInSight; i++) {
    vec3 way = world - inSight[i].xyz;
    float along = dot(way, toEye), aside = length(way - toEye * along);
    if (along > 1.2 && way.y > -.3) least = min(least, 1.25 - inSight[i].w * (1. - smoothstep(1.3, 2.1, aside)));
  }
  return least;
}

// Grain by grain: so it needs no order.
void thinOut(vec3 world) {
  if (speckle() > left(world)) discard;
}
