/*
 * Holds the GLSL for passes over the whole picture: one vertex text and three fragment texts that
 * share the declarations in Inputs. Bright keeps the light whose strongest channel exceeds 1.6,
 * and Blur spreads a picture along one direction. Finish adds two glow textures, near and far, to
 * the source, then maps the sum to display range. It does that for each of its four samples before
 * averaging, so that one very bright sample can't swallow a smooth edge.
 */
namespace Valley.Desktop;

/// <summary>What full quality does to the whole picture at the end.</summary>
internal static class ScreenShaders
{
    /// <summary>One triangle that covers everything; no corners are sent.</summary>
    public const string Vertex = """
        out vec2 at;
        void main() {
          at = vec2(gl_VertexID == 1 ? 2 : 0, gl_VertexID == 2 ? 2 : 0);
          gl_Position = vec4(at * 2. - 1., 0, 1);
        }
        """;

    /// <summary>
    /// The offset pixel is in texture coordinates, and each pass scales it differently: Bright
    /// reads one whole pixel away diagonally, Finish half a pixel.
    /// </summary>
    private const string Inputs = "in vec2 at; uniform sampler2D source; uniform vec2 pixel; out vec4 result;\n";

    /// <summary>Only what is brighter than paper.</summary>
    public const string Bright = Inputs + """
        void main() {
          vec3 sum = vec3(0);
          for (int i = 0; i < 4; i++) {
            vec3 c = texture(source, at + pixel * (vec2(i & 1, i >> 1) * 2. - 1.)).rgb;
            float top = max(c.r, max(c.g, c.b));
            sum += min(c * max(top - 1.6, 0.) / max(top, .001), vec3(5));
          }
          result = vec4(sum / 4., 1);
        }
        """;

    /// <summary>
    /// The weights add up to .227 + 2 · .316 + 2 · .0703 ≈ 1, so brightness is kept. The direction
    /// of pixel is the direction of the blur, so spreading both ways takes two passes.
    /// </summary>
    public const string Blur = Inputs + """
        void main() {
          vec3 c = texture(source, at).rgb * .227;
          c += (texture(source, at + pixel * 1.385).rgb + texture(source, at - pixel * 1.385).rgb) * .316;
          c += (texture(source, at + pixel * 3.231).rgb + texture(source, at - pixel * 3.231).rgb) * .0703;
          result = vec4(c, 1);
        }
        """;

    /// <summary>Four samples a pixel, glow, a touch more colour, darker corners.</summary>
    public const string Finish = Inputs + """
        uniform sampler2D near, far; uniform float corners, up;
        vec3 tone(vec3 x) { x *= .66; return pow(clamp(x * (2.51 * x + .03) / (x * (2.43 * x + .59) + .14), 0., 1.), vec3(1. / 2.2)); }
        void main() {
          vec2 p = vec2(at.x, up > 0. ? at.y : 1. - at.y);
          vec3 glow = texture(near, p).rgb * .5 + texture(far, p).rgb * .55;
          vec4 c = vec4(0);
          for (int i = 0; i < 4; i++) {
            vec4 s = texture(source, p + pixel * (vec2(i & 1, i >> 1) - .5));
            c += vec4(tone(s.rgb + glow * s.a), s.a) / 4.;
          }
          c.rgb = mix(vec3(dot(c.rgb, vec3(.3, .6, .1))), c.rgb, 1.14);
          vec2 v = p - .5;
          result = vec4(c.rgb * (1. - dot(v, v) * corners), c.a);
        }
        """;
}
