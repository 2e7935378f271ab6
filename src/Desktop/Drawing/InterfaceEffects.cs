namespace Valley.Desktop;

/// <summary>The shaders that materials of the interface name. "part" is the part of the picture that is shown.</summary>
internal static class InterfaceEffects
{
    private const string Head = """
        in vec2 at; in vec4 tint; flat in float isGlyph;
        uniform sampler2D picture, glyphs;
        uniform vec4 part;
        out vec4 result;
        vec4 plain() { return tint * (isGlyph > .5 ? vec4(texture(glyphs, at).r) : texture(picture, at)); }
        vec2 place() { vec2 share = (at - part.xy) / part.zw; return vec2(share.x, 1. - share.y); }
        """;

    /// <summary>
    /// Full up to an angle, clockwise from the top, and fainter beyond it; a light runs ahead of the edge.
    /// </summary>
    private const string Radial = Head + """
        uniform vec4 _Angle, _TransparencyMask, _FlowlightColor, _FlowAngle;
        void main() {
          vec2 way = place() - .5;
          float angle = mod(degrees(atan(way.x, way.y)) + 360., 360.), soft = .6;
          float done = 1. - smoothstep(_Angle.x - soft, _Angle.x + soft, angle);
          float light = done * smoothstep(_Angle.x - _FlowAngle.x, _Angle.x, angle);
          vec4 colour = plain();
          result = colour * mix(_TransparencyMask.x, 1., done) + vec4(_FlowlightColor.rgb * _FlowlightColor.a, 0.) * light * colour.a;
        }
        """;

    /// <summary>Cuts a hole of any shape into what covers the screen.</summary>
    private const string Hole = Head + """
        uniform vec4 _MaskRect;
        uniform sampler2D _Mask;
        void main() {
          vec2 share = (place() - _MaskRect.xy) / max(_MaskRect.zw - _MaskRect.xy, vec2(1e-5));
          bool inside = all(greaterThanEqual(share, vec2(0.))) && all(lessThanEqual(share, vec2(1.)));
          result = plain() * (inside ? 1. - texture(_Mask, vec2(share.x, 1. - share.y)).a : 1.);
        }
        """;

    public static string? Find(string shader) => shader switch
    {
        "UIRadial360" => Radial,
        "UIGuideMask" => Hole,
        _ => null,
    };
}
