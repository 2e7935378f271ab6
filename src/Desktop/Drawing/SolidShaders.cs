using System.Numerics;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>What is drawn of solid things beside themselves.</summary>
internal enum SolidPass
{
    Whole,

    /// <summary>The line around a model.</summary>
    Outline,

    /// <summary>What a canopy leaves out before a hero: first how near it is, then how it looks.</summary>
    FadedDepth,
    Faded,
}

/// <summary>One way to draw solid things, with a shader for each kind and pass; those without one are left out.</summary>
internal sealed class SolidShaders : IDisposable
{
    private readonly Dictionary<(SolidKind, SolidPass), SolidShader> _shaders = [];

    public SolidShader? this[SolidKind kind, SolidPass pass = SolidPass.Whole]
    {
        // A canopy that can't fade thins out like any cover.
        get => _shaders.GetValueOrDefault((kind, pass)) ?? ((kind, pass) == (SolidKind.Canopy, SolidPass.Whole) ? this[SolidKind.Cover] : null);
        init => _shaders[(kind, pass)] = value!;
    }

    public void SetShadows(int slot, in Matrix4x4 sunView, float softness)
    {
        foreach (SolidShader shader in _shaders.Values) shader.SetShadows(slot, sunView, softness);
    }

    public void Dispose()
    {
        foreach (SolidShader shader in _shaders.Values) shader.Dispose();
    }
}
