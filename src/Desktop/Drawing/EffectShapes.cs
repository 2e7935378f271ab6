namespace Valley.Desktop;

/// <summary>
/// The shapes of effects as formulas: no pictures to load, sharp at every size. p runs from -1 to 1 over the quad,
/// t is the effect's own progress. The result is the light to add and the ink that covers the ground. A processor that
/// draws works out every shape for every pixel: whatever takes long is worked out once for all of them.
/// </summary>
internal static class EffectShapes
{
    public const string Source = """
        const float PI = 3.14159265;
        float band(float x, float from, float to, float soft) { return smoothstep(from - soft, from + soft, x) * smoothstep(to + soft, to - soft, x); }
        vec2 effect(int kind, vec2 p, float t, float extra) {
          float r = length(p), a = atan(p.y, p.x), in_ = step(r, 1.);
          float along = clamp((a + 2.2) / 4.4, 0., 1.), fromAhead = PI * .5 - a;
          float arms = sin(kind == 3 ? a * 5. : a * 6. - t + r * 5.);
          float teeth = sin(
            kind == 2 ? (a + t) * 12. : kind == 3 ? a * 18. + arms * 2. : kind == 4 ? a * 4. + t + PI * .5 : kind == 5 ? along * PI :
            kind == 6 ? a * 20. + t * 2. : kind == 14 ? a * 8. + t : a * 3. + log(r + .05) * 5. - t * 2.);
          if (kind == 0) { float k = max(1. - r, 0.); return vec2(pow(k, 2.2) * 2.2, k * sqrt(k) * .5); }
          if (kind == 1) { float k = band(r, .84, .96, .02); return vec2(k * 1.3 + .10 * in_, k * .9 + .22 * smoothstep(1., .8, r)); }
          if (kind == 2) {
            float k = band(r, .93, .98, .008) + band(r, .66, .69, .008) + .7 * band(r, .74, .87, .01) * step(.25, teeth);
            vec2 q = abs(mat2(turn.x, turn.y, -turn.y, turn.x) * p);
            k += band(max(q.x, q.y), .455, .48, .006) + band((q.x + q.y) * .7071, .455, .48, .006) * step(r, .67);
            return vec2(k * 1.25 + .16 * smoothstep(0., 1., r) * in_, k * .7 + .38 * smoothstep(1., .97, r));
          }
          if (kind == 3) {
            float tail = smoothstep(t - .5, t, r) * smoothstep(t + .015, t - .01, r), edge = band(r, t - .07, t - .01, .012);
            float rays = .55 + .45 * step(.2, teeth);
            return vec2(edge * 1.7 + tail * tail * rays * .8, edge * .85 + tail * .5);
          }
          if (kind == 4) {
            float square = teeth * teeth, spikes = square * square * square * square * square, k = smoothstep(1., 0., r / (.28 + .72 * spikes));
            return vec2(k * k * 2.6, k * .7);
          }
          if (kind == 5) {
            float wide = .38 * teeth, k = band(r, .97 - wide, .97, .012) * step(abs(a), 2.2);
            float hot = smoothstep(.97 - wide, .97, r);
            return vec2(k * (.5 + hot * 1.7), k * (.35 + .5 * hot));
          }
          if (kind == 6) {
            float edge = band(r, .94, .985, .008), ticks = band(r, .84, .90, .008) * step(.55, teeth);
            float blades = step(.35, arms) * smoothstep(.15, .85, r) * step(r, .82);
            return vec2(edge * 1.5 + ticks * 1.1 + (.34 + blades * .4) * step(r, .95), edge * .95 + ticks * .8 + (.48 + blades * .24) * step(r, .95));
          }
          if (kind == 7) {
            float u = p.x * .5 + .5, wide = u * u * .9 + .02, k = smoothstep(wide, wide * .25, abs(p.y)) * u * smoothstep(1., .93, u);
            return vec2(k * (1. + 1.4 * smoothstep(wide * .5, 0., abs(p.y))), k * .7);
          }
          if (kind == 8) {
            vec2 h = p * 5.5; h.y += h.x * .577; vec2 f = abs(fract(h) - .5);
            float cells = smoothstep(.40, .47, max(f.x, f.y)), rim = smoothstep(.72, .98, r) * smoothstep(1., .985, r);
            float spot = max(1. - length(p - vec2(-.38, .45)) * 2.6, 0.);
            return vec2(rim * 1.5 + cells * .55 * in_ * (.3 + r) + .10 * in_ + .5 * spot * spot, (rim * .8 + .16 + cells * .15) * in_);
          }
          if (kind == 9) {
            vec2 q = abs(p); float edge = max(smoothstep(1. - .16 / extra, 1. - .10 / extra, q.x), smoothstep(.86, .92, q.y)) * step(q.y, .99);
            float arrows = step(.5, fract(p.x * extra * .8 + q.y * .6 - t)) * step(q.y, .8);
            return vec2(edge * 1.3 + arrows * .28 + .12, edge * .8 + .32 + arrows * .14);
          }
          if (kind == 11) {
            float half_ = radians(t) * .5, off = PI - abs(PI - abs(fromAhead)), inside = step(off, half_) * in_;
            float edge = max(band(r, .95, .99, .008), smoothstep(.02, .008, (half_ - off) * r));
            return vec2((edge * 1.2 + .14 + .2 * r) * inside, (edge * .8 + .3) * inside);
          }
          if (kind == 12) return vec2(0, .5 * smoothstep(1., .35, r));
          if (kind == 13) {
            float k = band(r, .76, .97, .02);
            return vec2(k * (step(fract(fromAhead / (2. * PI) + 1.), t) * 1.4 + .05), k * .8);
          }
          if (kind == 14) {
            float line = .09 / extra, edge = band(r, 1. - 1.6 * line, 1. - .5 * line, line * .4);
            float filled = smoothstep(3.9, 3., extra), ticks = filled * band(r, 1. - 4. * line, 1. - 3. * line, line * .3) * step(.35, teeth);
            float inside = step(r, 1. - line) * (filled * (.16 + .12 * r) + .10 * smoothstep(.8, 1., r));
            return vec2(edge * 1.5 + ticks * 1.1 + inside, edge * .9 + ticks * .7 + inside * 1.3);
          }
          float core = smoothstep(.5, 0., r);
          return vec2((smoothstep(.1, .8, teeth) * .8 + .35 + core * 1.2) * smoothstep(1., .88, r), .9 * smoothstep(1., .94, r));
        }
        """;
}
