using System.Numerics;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>One way to draw solid things, with a shader for each kind; kinds without one are left out.</summary>
internal sealed class SolidShaders(SolidShader model, SolidShader ground, SolidShader cover, SolidShader? water, SolidShader? outline = null,
    SolidShader? canopy = null, SolidShader? fadedDepth = null, SolidShader? faded = null) : IDisposable
{
    public SolidShader Model => model;

    /// <summary>Draws the line around a model; shadows have none.</summary>
    public SolidShader? Outline => outline;

    /// <summary>Draw what a canopy leaves out before a hero; without them it thins out like any cover.</summary>
    public (SolidShader? Depth, SolidShader? Picture) Faded => (fadedDepth, faded);

    public SolidShader? this[SolidKind kind] => kind switch
    {
        SolidKind.Ground => ground,
        SolidKind.Canopy => canopy ?? cover,
        SolidKind.Cover => cover,
        SolidKind.Water => water,
        _ => model,
    };

    public void SetShadows(int slot, in Matrix4x4 sunView, float softness)
    {
        foreach (SolidShader? shader in (ReadOnlySpan<SolidShader?>)[model, ground, cover, water, canopy, faded]) shader?.SetShadows(slot, sunView, softness);
    }

    public void Dispose()
    {
        foreach (SolidShader? shader in (ReadOnlySpan<SolidShader?>)[model, ground, cover, water, outline, canopy, fadedDepth, faded]) shader?.Dispose();
    }
}
