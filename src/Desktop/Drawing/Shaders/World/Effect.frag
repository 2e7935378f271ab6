#version 330
// Effects as formulas: no pictures to load, sharp at every size. The names of the shapes are those of the engine's
// EffectShape.
//
// Each formula gives the light to add and the ink that covers the ground: light alone drowns in a bright one. p runs
// from -1 to 1 over the quad, r and a are the same place as radius and angle, t is the effect's own progress. A
// processor that draws works out every shape for every pixel: whatever takes long is worked out once for all of them.

in vec2 place;
flat in vec3 kind;
flat in vec4 paint;
flat in vec2 turn;
out vec4 result;

const float PI = 3.14159265;

float band(float x, float from, float to, float soft) { return smoothstep(from - soft, from + soft, x) * smoothstep(to + soft, to - soft, x); }

vec2 glow(float r) {
  float k = max(1. - r, 0.);
  return vec2(pow(k, 2.2) * 2.2, k * sqrt(k) * .5);
}

vec2 ring(float r, float slender) {
  float k = band(r, .84 + .08 * slender, .96, .02 - .01 * slender);
  return vec2(k * 1.3 + .10 * step(r, 1.), k * .9 + .22 * smoothstep(1., .8, r));
}

vec2 rune(vec2 p, float r, float teeth) {
  float k = band(r, .93, .98, .008) + band(r, .66, .69, .008) + .7 * band(r, .74, .87, .01) * step(.25, teeth);
  vec2 q = abs(mat2(turn.x, turn.y, -turn.y, turn.x) * p);
  k += band(max(q.x, q.y), .455, .48, .006) + band((q.x + q.y) * .7071, .455, .48, .006) * step(r, .67);
  return vec2(k * 1.25 + .16 * smoothstep(0., 1., r) * step(r, 1.), k * .7 + .38 * smoothstep(1., .97, r));
}

vec2 wave(float r, float t, float teeth) {
  float tail = smoothstep(t - .5, t, r) * smoothstep(t + .015, t - .01, r), edge = band(r, t - .07, t - .01, .012);
  float rays = .55 + .45 * step(.2, teeth);
  return vec2(edge * 1.7 + tail * tail * rays * .8, edge * .85 + tail * .5);
}

vec2 burst(float r, float teeth) {
  float square = teeth * teeth, spikes = square * square * square * square * square, k = smoothstep(1., 0., r / (.28 + .72 * spikes));
  return vec2(k * k * 2.6, k * .7);
}

vec2 slash(float r, float a, float teeth) {
  float wide = .38 * teeth, k = band(r, .97 - wide, .97, .012) * step(abs(a), 2.2);
  float hot = smoothstep(.97 - wide, .97, r);
  return vec2(k * (.5 + hot * 1.7), k * (.35 + .5 * hot));
}

vec2 zone(float r, float arms, float teeth) {
  float edge = band(r, .94, .985, .008), ticks = band(r, .84, .90, .008) * step(.55, teeth);
  float blades = step(.35, arms) * smoothstep(.15, .85, r) * step(r, .82);
  return vec2(edge * 1.5 + ticks * 1.1 + (.34 + blades * .4) * step(r, .95), edge * .95 + ticks * .8 + (.48 + blades * .24) * step(r, .95));
}

vec2 streak(vec2 p) {
  float u = p.x * .5 + .5, wide = u * u * .9 + .02, k = smoothstep(wide, wide * .25, abs(p.y)) * u * smoothstep(1., .93, u);
  return vec2(k * (1. + 1.4 * smoothstep(wide * .5, 0., abs(p.y))), k * .7);
}

vec2 bubble(vec2 p, float r) {
  vec2 h = p * 5.5;
  h.y += h.x * .577;
  vec2 f = abs(fract(h) - .5);
  float cells = smoothstep(.40, .47, max(f.x, f.y)), rim = smoothstep(.9, .97, r) * smoothstep(1., .985, r), inside = step(r, 1.);
  float spot = max(1. - length(p - vec2(-.38, .45)) * 2.6, 0.);
  // The shell shows at its edge: who stands in it must stay readable.
  cells *= r * r * r * r;
  return vec2(rim * 1.5 + cells * .12 * inside + .02 * inside + .2 * spot * spot, (rim * .8 + .02 + cells * .04) * inside);
}

// "slender" is the length, counted in widths.
vec2 strip(vec2 p, float t, float slender) {
  vec2 q = abs(p);
  float edge = max(smoothstep(1. - .16 / slender, 1. - .10 / slender, q.x), smoothstep(.86, .92, q.y)) * step(q.y, .99);
  float arrows = step(.5, fract(p.x * slender * .8 + q.y * .6 - t)) * step(q.y, .8);
  return vec2(edge * 1.3 + arrows * .28 + .12, edge * .8 + .32 + arrows * .14);
}

vec2 swirl(float r, float teeth) {
  float core = smoothstep(.5, 0., r);
  return vec2((smoothstep(.1, .8, teeth) * .8 + .35 + core * 1.2) * smoothstep(1., .88, r), .9 * smoothstep(1., .94, r));
}

vec2 sector(float r, float fromAhead, float degrees) {
  float side = radians(degrees) * .5, off = PI - abs(PI - abs(fromAhead)), inside = step(off, side) * step(r, 1.);
  float edge = max(band(r, .95, .99, .008), smoothstep(.02, .008, (side - off) * r));
  return vec2((edge * 1.2 + .14 + .2 * r) * inside, (edge * .8 + .3) * inside);
}

vec2 dial(float r, float fromAhead, float t) {
  float k = band(r, .76, .97, .02);
  return vec2(k * (step(fract(fromAhead / (2. * PI) + 1.), t) * 1.4 + .05), k * .8);
}

vec2 reach(float r, float teeth, float radius) {
  float line = .09 / radius, edge = band(r, 1. - 1.6 * line, 1. - .5 * line, line * .4);
  float filled = smoothstep(3.9, 3., radius), ticks = filled * band(r, 1. - 4. * line, 1. - 3. * line, line * .3) * step(.35, teeth);
  float inside = step(r, 1. - line) * (filled * (.16 + .12 * r) + .10 * smoothstep(.8, 1., r));
  return vec2(edge * 1.5 + ticks * 1.1 + inside, edge * .9 + ticks * .7 + inside * 1.3);
}

vec2 smoke(float r, float teeth) {
  float k = smoothstep(1., .2, r * (1. + .16 * teeth));
  return vec2(k * 1.5, k);
}

vec2 lightAndInk(int shape, vec2 p, float t, float extra) {
  float r = length(p), a = atan(p.y, p.x), fromAhead = PI * .5 - a;
  float arms = sin(shape == Wave ? a * 5. : a * 6. - t + r * 5.);
  float teeth = sin(
    shape == Rune ? (a + t) * 12. :
    shape == Wave ? a * 18. + arms * 2. :
    shape == Burst ? a * 4. + t + PI * .5 :
    shape == Slash ? clamp((a + 2.2) / 4.4, 0., 1.) * PI :
    shape == Zone ? a * 20. + t * 2. :
    shape == Reach ? a * 8. + t :
    shape == Smoke ? a * 5. + t + r * 3. :
    a * 3. + log(r + .05) * 5. - t * 2.);
  if (shape == Glow) return glow(r);
  if (shape == Ring) return ring(r, t);
  if (shape == Rune) return rune(p, r, teeth);
  if (shape == Wave) return wave(r, t, teeth);
  if (shape == Burst) return burst(r, teeth);
  if (shape == Slash) return slash(r, a, teeth);
  if (shape == Zone) return zone(r, arms, teeth);
  if (shape == Streak) return streak(p);
  if (shape == Bubble) return bubble(p, r);
  if (shape == Strip) return strip(p, t, extra);
  if (shape == Sector) return sector(r, fromAhead, t);
  if (shape == Shadow) return vec2(0, .5 * smoothstep(1., .35, r));
  if (shape == Dial) return dial(r, fromAhead, t);
  if (shape == Reach) return reach(r, teeth, extra);
  if (shape == Smoke) return smoke(r, teeth);
  return swirl(r, teeth);
}

void main() {
  vec2 painted = lightAndInk(int(kind.x + .5), place, kind.y, kind.z);
  vec3 core = mix(paint.rgb, vec3(1), smoothstep(1.4, 2.8, painted.x) * .7);
  result = vec4(core * painted.x * paint.a, clamp(painted.y * min(paint.a * 1.5, 1.), 0., .96));
}
