using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Valley.Engine;
using Material = Valley.Engine.Material;

namespace Valley.Desktop;

/// <summary>The interface: pictures and glyphs in one shader, so that they share a draw call.</summary>
internal sealed unsafe partial class DrawDevice
{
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

    public bool HasShader(string name) => ShaderFiles.Has(FileOf(name));

    /// <summary>A material names its shader as the file is called.</summary>
    private static string FileOf(string shader) => $"Materials/{shader}.frag";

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
            string file = HasShader(name) ? FileOf(name) : "Interface/Interface.frag";
            _interfaceShaders[(name, pass)] = shader = new InterfaceShader(file, pass);
        }
        return shader;
    }

    private void FreeInterface()
    {
        _interfaceTriangles.Dispose();
        foreach (InterfaceShader shader in _interfaceShaders.Values) shader.Dispose();
    }
}
