/*
 * Puts GLSL together by replacing the capital words PLACE, MOVE, INPUTS, LIGHT and THIN in
 * templates with a snippet or with nothing. There are two levels of cost. The low vertex texts
 * work out the light for a face and hand it on as shine, which SolidLow and CoverLow read. Solid,
 * Cover and Water work out light and shadow for each pixel from world and paint, which ModelVertex
 * and StillVertex supply. Replace hits each occurrence, so a snippet must not contain one of these
 * words by chance.
 */
namespace Valley.Desktop;

/// <summary>The shader programs of the world, put together from a head, the light and the part that differs.</summary>
internal static class WorldShaders
{
    /// <summary>Matrices arrive as four rows each.</summary>
    private const string Vertex = """
        layout(location = 0) in vec3 position; layout(location = 1) in vec4 colour; layout(location = 2) in vec4 tag;
        uniform vec4 places[32], camera[4], _PlayerPos; uniform vec3 side; uniform float time;
        out vec3 world; out vec4 paint;INPUTS
        vec4 by(vec4 m0, vec4 m1, vec4 m2, vec4 m3, vec3 p) { return p.x * m0 + p.y * m1 + p.z * m2 + m3; }
        void main() {
          int mark = int(tag.x * 255. + .5), bone = PLACE;
          world = by(places[bone], places[bone + 1], places[bone + 2], places[bone + 3], position).xyz;MOVE
          paint = vec4((mark & 8) != 0 ? colour.rgb * 1.25 * side : colour.rgb, colour.a * 255. / 80.);LIGHT
          gl_Position = by(camera[0], camera[1], camera[2], camera[3], world);
        }
        """;

    /// <summary>Tall grass moves with the wind and makes room for the player's hero.</summary>
    private const string Sway = """

          if ((mark & 16) != 0) {
            vec2 away = world.xz - _PlayerPos.xz;
            float near = length(away), bent = max(1.2 - near, 0.);
            world += vec3(sin(time * 1.6 + world.x * .8 + world.z * .5) * .09, 0, cos(time * 1.1 + world.z) * .05);
            world.xz += away / max(near, .05) * bent * .6;
            world.y -= bent * .5;
          }
        """;

    /// <summary>
    /// What stands between the eye and the player's hero thins out around him, grain by grain: so it needs no order, and
    /// the shadow stays.
    /// </summary>
    private const string Thin = """

          vec3 hero = _PlayerPos.xyz + vec3(0, 1, 0), sight = eye - hero;
          float along = dot(world - hero, sight) / dot(sight, sight);
          float aside = length(world - hero - sight * along) / (1. - along);
          float gap = fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(.0671, .00584))));
          if (along > .03 && world.y > hero.y - .3 && gap > .25 + smoothstep(1.3, 2.1, aside)) discard;
        """;

    /// <summary>
    /// The light of a whole face, told by its last corner: a processor that draws has far fewer corners than pixels.
    /// Glowing parts stay bright whatever the light does.
    /// </summary>
    private const string FaceLight = """

          vec3 lying = (tag.yzw * 255. - 128.) / 127.;
          vec3 n = normalize(lying.x * places[bone].xyz + lying.y * places[bone + 1].xyz + lying.z * places[bone + 2].xyz);
          vec3 light = mix(ground, sky, n.y * .5 + .5) + sunLight * max(dot(n, sun), 0.);
          shine = mix(sqrt(light) * .78, vec3(1.15), min(paint.a, 1.) * .8) * tint.rgb;
        """;

    /// <summary>
    /// The lowest three bits of mark choose one of 8 matrices, and each takes 4 of the 32 rows in
    /// places. A mark of 10 has bone bits 2, so its rows start at 8, and its bit 8 also asks for
    /// the side colour.
    /// </summary>
    private static readonly string _modelVertex = Vertex.Replace("PLACE", "(mark & 7) * 4").Replace("MOVE", "");
    /// <summary>
    /// Uses only the first matrix. Sway acts on the finished world position, before the camera, and
    /// only on corners with bit 16. At .7 from the hero bent is .5: the corner moves .3 outwards
    /// and .25 down. The lower limit of .05 avoids a division by zero right at the hero.
    /// </summary>
    private static readonly string _stillVertex = Vertex.Replace("PLACE", "0").Replace("MOVE", Sway);

    /// <summary>
    /// Static fields are set in the order they are written, so these must stay below the two
    /// private texts they are made from.
    /// </summary>
    public static readonly string ModelVertex = WithoutLight(_modelVertex), StillVertex = WithoutLight(_stillVertex);
    public static readonly string ModelLowVertex = WithLight(_modelVertex), StillLowVertex = WithLight(_stillVertex);

    /// <summary>
    /// Both words have to go even when nothing takes their place, or the GLSL compiler would meet
    /// unknown names.
    /// </summary>
    private static string WithoutLight(string vertex) => vertex.Replace("INPUTS", "").Replace("LIGHT", "");

    /// <summary>
    /// FaceLight needs the declarations put in for INPUTS, so the two replacements belong together.
    /// A normal comes packed in bytes: 255 stands for 1, 128 for 0 and 1 for -1. A glow byte of 80
    /// makes paint.a 1, and then only a fifth of shine still depends on the light.
    /// </summary>
    private static string WithLight(string vertex) => vertex.Replace("LIGHT", FaceLight)
        .Replace("INPUTS", " flat out vec3 shine; uniform vec3 sun, sunLight, sky, ground; uniform vec4 tint;");

    /// <summary>
    /// flatNormal needs no normal from the corners: the changes of world towards the next pixels
    /// both lie in the triangle, and their cross product stands upright on it. The factor facing
    /// turns it to the outer side.
    /// </summary>
    private const string Inputs = """
        in vec3 world; in vec4 paint; out vec4 result;
        uniform vec3 sun, sunLight, sky, ground, toEye; uniform vec4 tint, _PlayerPos; uniform vec3 eye; uniform float facing;
        vec3 flatNormal() { return facing * normalize(cross(dFdx(world), dFdy(world))); }

        """;

    /// <summary>
    /// Colour is capped at 1 before it is multiplied by alpha, so the result is premultiplied and
    /// needs blending to match. THIN stands after the result because a discard still drops the
    /// pixel there; eye and _PlayerPos are declared for it alone.
    /// </summary>
    private const string LowLight = """
        in vec3 world; in vec4 paint; flat in vec3 shine; out vec4 result;
        uniform vec4 tint, _PlayerPos; uniform vec3 eye;
        void main() {
          result = vec4(min(paint.rgb * shine, 1.) * tint.a, tint.a);THIN
        }
        """;

    /// <summary>Cover thins out, and costs more for that: its pixels are painted before it is known which of them are seen.</summary>
    public static readonly string SolidLow = LowLight.Replace("THIN", ""), CoverLow = LowLight.Replace("THIN", Thin);

    /// <summary>
    /// Takes neither sun nor shadows, only depth of colour: at a red of .6 the way to the bank is
    /// 3.6 and the water has its full deep colour.
    /// </summary>
    public const string WaterLow = Inputs + """
        uniform vec3 shallow, deep; uniform float time;
        void main() {
          float bank = paint.r * 6., wave = sin(world.x * 1.9 + time) * sin(world.z * 1.7 - time);
          vec3 c = sqrt(mix(shallow, deep, smoothstep(0., 3.6, bank)));
          result = vec4(c + smoothstep(.34, .26, bank + .12 * wave) * .35, 1);
        }
        """;

    /// <summary>
    /// The function lit gives the share of eight reads that reach the sun: with 3 blocked it is
    /// .625. Moving the point .04 along its normal and allowing .0009 of depth keep a surface from
    /// shading itself. Points beyond the sides of the map count as lit. The reads are turned by a
    /// different angle at each pixel, which makes grain instead of bands. Water relies on time
    /// being declared here.
    /// </summary>
    private const string Shadows = """
        uniform sampler2D shadowMap; uniform vec4 sunView[4]; uniform float shadowSoft, time;
        float lit(vec3 p, vec3 n) {
          p += n * .04;
          vec3 s = (p.x * sunView[0] + p.y * sunView[1] + p.z * sunView[2] + sunView[3]).xyz * .5 + .5;
          if (s.x < 0. || s.y < 0. || s.x > 1. || s.y > 1.) return 1.;
          float a = fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(.0671, .00584)))) * 6.283, sum = 0.;
          mat2 turn = mat2(cos(a), sin(a), -sin(a), cos(a));
          const vec2 taps[8] = vec2[](vec2(-.7, .1), vec2(.3, -.8), vec2(.75, .4), vec2(-.2, .75), vec2(-.4, -.5), vec2(.1, .15), vec2(.9, -.3), vec2(-.9, -.4));
          for (int i = 0; i < 8; i++) sum += s.z - .0009 > texture(shadowMap, s.xy + turn * taps[i] * shadowSoft).r ? 0. : 1.;
          return sum / 8.;
        }

        """;

    /// <summary>
    /// Writes no colour. Depth is still written where depth writing is on, as that doesn't need the
    /// fragment shader.
    /// </summary>
    public const string Nothing = "void main() { }";

    /// <summary>A slightly different tint for each triangle, light along the edges, highlights, shadows.</summary>
    private const string Light = Inputs + Shadows + """
        void main() {
          vec3 n = flatNormal();
          float grain = fract(sin(float(gl_PrimitiveID) * 12.9898) * 43758.5453);
          vec3 base = pow(paint.rgb * tint.rgb, vec3(2.2)) * (.95 + .1 * grain);
          float towards = max(dot(n, sun), 0.), open = towards > 0. ? lit(world, n) : 0.;
          vec3 c = base * (mix(ground, sky, n.y * .5 + .5) + sunLight * towards * open);
          float rim = pow(1. - max(dot(n, toEye), 0.), 3.) * (.5 + .5 * n.y);
          c += base * rim * sky * 1.1 + pow(max(dot(n, normalize(toEye + sun)), 0.), 40.) * open * .1;
          c = mix(c, base * (1.1 + paint.a * 1.5) * (.5 + .3 * n.y + .55 * towards + .3 * rim), min(paint.a, 1.) * .85);
          result = vec4(c * tint.a, tint.a);THIN
        }
        """;

    /// <summary>
    /// In Cover, between eye and hero, gap is compared with .25 up to 1.3 from the line of sight,
    /// so about a quarter of the pixels stay. From 2.1 on the limit is 1.25, which gap can't reach,
    /// and nothing is dropped.
    /// </summary>
    public static readonly string Solid = Light.Replace("THIN", ""), Cover = Light.Replace("THIN", Thin);

    /// <summary>The red of the water is the way to the bank, which places the foam.</summary>
    public const string Water = Inputs + Shadows + """
        uniform vec3 shallow, deep;
        void main() {
          vec2 p = world.xz;
          float wave = sin(p.x * 1.9 + time * 1.3 + sin(p.y * 1.3 + time)) * sin(p.y * 1.7 - time * 1.1 + sin(p.x * 1.1));
          float away = paint.r * 6., open = lit(world, vec3(0, 1, 0));
          vec3 c = mix(shallow, deep, smoothstep(0., 3.6, away + wave * .25)) * (.5 + .7 * open);
          float edge = away + .12 * wave;
          float foam = smoothstep(.34, .26, edge) + .55 * smoothstep(.09, .04, abs(edge - .72)) * step(.1, sin(p.x * 1.7 + p.y * 2.1 + time));
          foam += smoothstep(.9, .94, wave) * .3 * smoothstep(.8, 1.6, away);
          result = vec4(c + min(foam, 1.) * vec3(.62, .78, .82) * (.45 + .55 * open), 1);
        }
        """;

    /// <summary>
    /// Positions are already in world space, so there is no place matrix. The cosine and sine are
    /// taken here once per corner rather than per pixel. Flat values come from one corner of a
    /// triangle, so its corners should agree on what and colour. An alpha byte of 80 becomes 1, and
    /// 255 about 3.2, which lets light go beyond full strength.
    /// </summary>
    public const string EffectVertex = """
        layout(location = 0) in vec3 position; layout(location = 1) in vec2 uv; layout(location = 2) in vec3 what; layout(location = 3) in vec4 colour;
        uniform vec4 camera[4];
        out vec2 shape; flat out vec3 kind; flat out vec4 paint; flat out vec2 turn;
        void main() {
          shape = uv; kind = what; paint = vec4(pow(colour.rgb, vec3(2.2)), colour.a * 255. / 80.); turn = vec2(cos(what.y), sin(what.y));
          gl_Position = position.x * camera[0] + position.y * camera[1] + position.z * camera[2] + camera[3];
        }
        """;

    /// <summary>Light is added, ink covers what lies behind: light alone drowns in a bright ground.</summary>
    public static readonly string Effect = "in vec2 shape; flat in vec3 kind; flat in vec4 paint; flat in vec2 turn; out vec4 result;\n" + EffectShapes.Source + """
        void main() {
          vec2 lightAndInk = effect(int(kind.x + .5), shape, kind.y, kind.z);
          vec3 core = mix(paint.rgb, vec3(1), smoothstep(1.4, 2.8, lightAndInk.x) * .7);
          result = vec4(core * lightAndInk.x * paint.a, clamp(lightAndInk.y * min(paint.a * 1.5, 1.), 0., .96));
        }
        """;
}
