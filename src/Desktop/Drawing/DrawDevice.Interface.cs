using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Valley.Engine;
using Material = Valley.Engine.Material;

namespace Valley.Desktop;

/// <summary>The interface: pictures and glyphs in one shader, so that they share a draw call.</summary>
internal sealed unsafe partial class DrawDevice
{
    private const string InterfaceVertexSource = """
        layout(location = 0) in vec3 position; layout(location = 1) in vec2 uv; layout(location = 2) in float kind; layout(location = 3) in vec4 colour;
        uniform vec2 scale;
        out vec2 at; out vec4 tint; flat out float isGlyph;
        void main() {
          at = uv; isGlyph = kind; tint = vec4(colour.rgb * colour.a, colour.a);
          gl_Position = vec4(position.xy * scale - vec2(1, sign(scale.y)), 0, 1);
        }
        """;

    private const string InterfaceFragmentSource = """
        in vec2 at; in vec4 tint; flat in float isGlyph;
        uniform sampler2D picture, glyphs;
        out vec4 result;
        void main() { result = tint * (isGlyph > .5 ? vec4(texture(glyphs, at).r) : texture(picture, at)); }
        """;

    private readonly VertexStream<InterfaceVertex> _interfaceTriangles = new(
        new(0, 3, false, Offset(nameof(InterfaceVertex.Position))), new(1, 2, false, Offset(nameof(InterfaceVertex.Uv))),
        new(2, 1, false, Offset(nameof(InterfaceVertex.Kind))), new(3, 4, true, Offset(nameof(InterfaceVertex.Color))));

    private readonly Dictionary<(string Name, int Pass), InterfaceShader> _interfaceShaders = [];

    public void DrawInterface(in InterfaceBatch batch)
    {
        // A change of the blend mode takes the shader away: it comes first.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.DisableBackfaceCulling();
        ShaderFor(batch.Material, batch.Pass).Use(new Vector2(2f / Width, Up * 2f / Height), batch);
        Bind(0, batch.Picture);
        Bind(1, batch.Glyphs);
        _interfaceTriangles.Draw(batch.Vertices, batch.Indices);
        Rlgl.EnableBackfaceCulling();
    }

    public bool HasShader(string name) => InterfaceEffects.Find(name) is not null || BloomShaders.Find(name, 0) is not null;

    private static int Offset(string field) => (int)Marshal.OffsetOf<InterfaceVertex>(field);

    private static void Bind(int slot, int texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture == 0 ? Rlgl.GetTextureIdDefault() : (uint)texture);
    }

    /// <summary>Each is compiled when it is first needed; an unknown one draws as usual.</summary>
    private InterfaceShader ShaderFor(Material? material, int pass)
    {
        string name = material?.Shader ?? "";
        if (!_interfaceShaders.TryGetValue((name, pass), out InterfaceShader? shader))
        {
            string source = InterfaceEffects.Find(name) ?? BloomShaders.Find(name, pass) ?? InterfaceFragmentSource;
            _interfaceShaders[(name, pass)] = shader = new InterfaceShader(InterfaceVertexSource, source);
        }
        return shader;
    }

    private void FreeInterface()
    {
        _interfaceTriangles.Dispose();
        foreach (InterfaceShader shader in _interfaceShaders.Values) shader.Dispose();
    }
}
