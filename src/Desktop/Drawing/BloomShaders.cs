/*
 * Holds the fragment shaders of the glow as text, one array for each kind and one entry for each
 * pass. Find turns a shader's name and pass number into the source. The position in an array is
 * the pass number, so entries can't be reordered or removed without changing what a pass draws.
 * Each entry is Head followed by its own uniforms and main.
 */
namespace Valley.Desktop;

/// <summary>
/// The passes of the three kinds of glow that cameras can carry. "picture" is the picture that a pass reads; sizes are
/// counted in its pixels.
/// </summary>
internal static class BloomShaders
{
    /// <summary>
    /// Shared by all passes, so a change here alters every glow. "near" averages four diagonal
    /// neighbours. The weights of "along" add up to about 1 (.227 + 2 * .316 + 2 * .0703), so the
    /// blur keeps the brightness. "bright" stretches what lies above the threshold to 0..1 and
    /// takes its fourth power: .75 over a threshold of .5 gives .5, then .0625; the .001 prevents a
    /// division by zero at a threshold of 1. "lit" adds light only to the room left below white: .5
    /// on .5 gives .75.
    /// </summary>
    private const string Head = """
        in vec2 at; in vec4 tint; flat in float isGlyph;
        uniform sampler2D picture;
        out vec4 result;
        vec2 pixel() { return 1. / vec2(textureSize(picture, 0)); }
        vec4 near(float reach) {
          vec2 p = pixel() * reach;
          return (texture(picture, at + p * vec2(-1, -1)) + texture(picture, at + p * vec2(1, -1))
            + texture(picture, at + p * vec2(-1, 1)) + texture(picture, at + p)) / 4.;
        }
        vec4 along(vec2 way) {
          vec2 p = pixel() * way;
          return texture(picture, at) * .227 + (texture(picture, at + p * 1.385) + texture(picture, at - p * 1.385)) * .316
            + (texture(picture, at + p * 3.231) + texture(picture, at - p * 3.231)) * .0703;
        }
        vec3 bright(vec3 c, vec3 threshold) { vec3 over = max(c - threshold, 0.) / max(1. - threshold, .001); return over * over * over * over; }
        vec4 lit(vec4 c, vec3 light) { return vec4(c.rgb + light * (1. - c.rgb), c.a); }
        """;

    /// <summary>"_Parameter": reach of the blur, how much glows below the threshold, threshold, strength.</summary>
    private static readonly string[] _scene =
    [
        Head + "uniform sampler2D _Bloom; void main() { result = lit(texture(picture, at), texture(_Bloom, at).rgb); }",
        Head + """
            uniform vec4 _Parameter;
            void main() { vec4 c = near(1.); result = vec4((bright(c.rgb, vec3(_Parameter.z)) + bright(c.rgb, vec3(0)) * _Parameter.y) * _Parameter.w, 1); }
            """,
        Head + "uniform vec4 _Parameter; void main() { result = along(vec2(0, _Parameter.x)); }",
        Head + "uniform vec4 _Parameter; void main() { result = along(vec2(_Parameter.x, 0)); }",
        Head + "uniform vec4 _Parameter; void main() { result = (near(_Parameter.x) + texture(picture, at)) / 2.; }",
        Head + "uniform vec4 _Parameter; void main() { result = (near(_Parameter.x * 2.) + texture(picture, at)) / 2.; }",
    ];

    /// <summary>What is see-through glows less, by the power "_AlphaPower" of its alpha.</summary>
    private static readonly string[] _part =
    [
        Head + """
            uniform vec4 _colorThreshold, _AlphaPower, _AlpahFilter;
            void main() {
              vec4 c = near(.5);
              result = vec4(bright(c.rgb, _colorThreshold.rgb) * mix(1., pow(c.a, _AlphaPower.x), _AlpahFilter.x), 1);
            }
            """,
        Head + "uniform vec4 _samplerScale; void main() { result = near(_samplerScale.x); }",
        Head + """
            uniform sampler2D _BlurTex; uniform vec4 _bloomColor, _bloomFactor;
            void main() { result = lit(texture(picture, at), texture(_BlurTex, at).rgb * _bloomColor.rgb * _bloomFactor.x); }
            """,
        Head + "uniform sampler2D _BlurTexTemp; void main() { result = vec4(texture(picture, at).rgb + texture(_BlurTexTemp, at).rgb, 1); }",
    ];

    /// <summary>
    /// Pass 0 keeps what is brighter than the threshold, pass 1 blurs, and pass 2 lays the coloured
    /// glow over the picture.
    /// </summary>
    private static readonly string[] _mobile =
    [
        Head + "uniform vec4 _Threshold; void main() { result = vec4(bright(near(1.).rgb, vec3(_Threshold.x)), 1); }",
        Head + "uniform vec4 _BlurAmount; void main() { result = near(_BlurAmount.x); }",
        Head + """
            uniform sampler2D _BloomTex; uniform vec4 _BloomColor, _BloomAmount;
            void main() { result = lit(texture(picture, at), texture(_BloomTex, at).rgb * _BloomColor.rgb * _BloomAmount.x); }
            """,
    ];

    /// <summary>
    /// Null for an unknown shader, whose list is empty, and for a pass outside the list:
    /// "QMVT/Screen/MobileBloom" has passes 0 to 2, so 3 gives null.
    /// </summary>
    public static string? Find(string shader, int pass) => (shader switch
    {
        "QMVT/Screen/Bloom" => _scene,
        "QMVT/Screen/BloomEffect" => _part,
        "QMVT/Screen/MobileBloom" => _mobile,
        _ => [],
    }).ElementAtOrDefault(pass);
}
