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
    private readonly Dictionary<string, int> _places = [];
    private readonly int _scale, _part;

    public InterfaceShader(string file, int pass)
    {
        _program = new ShaderProgram("Interface/Interface.vert", file, $"Pass {pass}");
        (_scale, _part) = (_program.Find("scale"), _program.Find("part"));
        _program.Use();
        ShaderProgram.Set(_program.Find("picture"), 0);
        ShaderProgram.Set(_program.Find("glyphs"), 1);
    }

    public void Use(Vector2 scale, in InterfaceBatch batch)
    {
        _program.Use();
        ShaderProgram.Set(_scale, scale);
        if (batch.Material is not { } material) return;
        ShaderProgram.Set(_part, new Vector4(batch.Part.Min, batch.Part.Width, batch.Part.Height));
        Take(material);
    }

    public void Dispose() => _program.Dispose();

    private void Take(Material material)
    {
        foreach ((string name, Vector4 value) in material.Values)
            if (PlaceOf(name) is var place and >= 0) ShaderProgram.Set(place, value);
        int slot = FirstFreeSlot;
        foreach ((string name, Texture? texture) in material.Textures)
        {
            if (PlaceOf(name) is not (var place and >= 0)) continue;
            Rlgl.ActiveTextureSlot(slot);
            Rlgl.EnableTexture(texture is { Handle: > 0 } ? (uint)texture.Handle : Rlgl.GetTextureIdDefault());
            ShaderProgram.Set(place, slot++);
        }
    }

    private int PlaceOf(string name)
    {
        if (!_places.TryGetValue(name, out int place)) _places[name] = place = _program.Find(name);
        return place;
    }
}
