using System.Numerics;
using Raylib_cs;
using Valley.Engine;
using Material = Valley.Engine.Material;

namespace Valley.Desktop;

/// <summary>Draws triangles of the interface. The values of a material go to uniforms of the same names, four numbers each.</summary>
internal sealed class InterfaceShader : IDisposable
{
    private const int FirstFreeSlot = 2;

    private readonly ShaderProgram _program;

    public InterfaceShader(string file, int pass)
    {
        _program = new ShaderProgram("Interface/Interface.vert", file, $"Pass {pass}");
        _program.Use();
        _program.Set("picture", 0);
        _program.Set("glyphs", 1);
    }

    public void Use(Vector2 scale, in InterfaceBatch batch)
    {
        _program.Use();
        _program.Set("scale", scale);
        if (batch.Material is not { } material) return;
        _program.Set("part", new Vector4(batch.Part.Min, batch.Part.Width, batch.Part.Height));
        Take(material);
    }

    public void Dispose() => _program.Dispose();

    private void Take(Material material)
    {
        foreach ((string name, Vector4 value) in material.Values) _program.Set(name, value);
        int slot = FirstFreeSlot;
        foreach ((string name, Texture? texture) in material.Textures)
        {
            if (!_program.Takes(name)) continue;
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.EnableTexture(texture is { Handle: > 0 } ? (uint)texture.Handle : Rlgl.GetTextureIdDefault());
            _program.Set(name, slot++);
        }
    }
}
