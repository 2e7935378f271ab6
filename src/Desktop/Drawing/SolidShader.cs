/*
 * Wraps a ShaderProgram made of the common vertex shader and one fragment file, and feeds it the
 * uniforms for solid things. Begin sets what holds for a whole picture, SetShadows the shadow map,
 * and Place what changes with each solid. Place doesn't switch programs itself, so this shader has
 * to be the one in use when it is called. Engine constants go into both stages as defined words,
 * which keeps the shaders in step with the engine's numbers.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>A shader for solid things, with the light of the place.</summary>
internal sealed class SolidShader(string file, params string[] words) : IDisposable
{
    /// <summary>
    /// Used while no position is set for the player's hero. Zero would not do: that is a real spot,
    /// the world's origin.
    /// </summary>
    private static readonly Vector4 _nowhere = new(1e6f);

    /// <summary>How the engine packs a corner, and what light does to it.</summary>
    private static readonly string[] _shared =
    [
        $"{nameof(Rig.BoneCount)} {Rig.BoneCount}",
        $"MostInSight {KeptInSight.Most}",
        $"{nameof(WorldVertex.BoneMask)} {WorldVertex.BoneMask}",
        $"{nameof(WorldVertex.TakesSideColor)} {WorldVertex.TakesSideColor}",
        $"{nameof(WorldVertex.Sways)} {WorldVertex.Sways}",
        $"{nameof(WorldVertex.SideBrightness)} {WorldVertex.SideBrightness}",
        $"{nameof(WorldVertex.FullGlow)} {WorldVertex.FullGlow}",
        $"{nameof(SolidLight.EdgePower)} {SolidLight.EdgePower}",
        $"{nameof(SolidLight.EdgeStrength)} {SolidLight.EdgeStrength}",
        $"{nameof(SolidLight.GlossPower)} {SolidLight.GlossPower}",
        $"{nameof(SolidLight.GlossStrength)} {SolidLight.GlossStrength}",
        $"{nameof(SolidLight.GlowBrightness)} {SolidLight.GlowBrightness}",
        $"{nameof(SolidLight.GlowGrowth)} {SolidLight.GlowGrowth}",
        $"{nameof(SolidLight.GlowShare)} {SolidLight.GlowShare}",
    ];

    private readonly ShaderProgram _program = new("World/Solid.vert", file, [.. words, .. _shared]);

    /// <param name="up">-1 when the picture is drawn upside down.</param>
    public void Begin(WorldPicture picture, in Matrix4x4 camera, float up)
    {
        // Uniforms go to the program in use, so this has to come before the first Set.
        _program.Use();
        Mood mood = picture.Mood;
        _program.Set("camera", new ReadOnlySpan<Matrix4x4>(in camera));
        // Gives -1 for an upright picture and 1 for an upside-down one. A normal made from screen
        // derivatives, as in flatNormal of WorldShaders, changes its sign when the picture is
        // flipped, and this factor makes up for it.
        _program.Set("facing", -up);
        _program.Set("sun", mood.Sun);
        _program.Set("sunLight", mood.SunLight);
        _program.Set("sky", mood.Sky);
        _program.Set("ground", mood.Ground);
        _program.Set("toEye", -picture.Forward);
        _program.Set("shallow", mood.ShallowWater);
        _program.Set("deep", mood.DeepWater);
        _program.Set("time", picture.Time);
        _program.Set("inSight", picture.InSight);
        _program.Set(Material.PlayerPos, Material.Common.GetValueOrDefault(Material.PlayerPos, _nowhere));
    }

    /// <summary>
    /// Leaves this program in use. SolidShaders calls it for one shader after another, so Begin has
    /// to follow before solids are placed with a different one.
    /// </summary>
    public void SetShadows(int slot, in Matrix4x4 sunView, float softness)
    {
        _program.Use();
        _program.Set("shadowMap", slot);
        _program.Set("sunView", new ReadOnlySpan<Matrix4x4>(in sunView));
        _program.Set("shadowSoft", softness);
    }

    public void Place(WorldPicture picture, in Solid solid)
    {
        // A model takes a matrix for each bone, anything else one for itself and one for each
        // further copy: 3 further copies make 4 matrices, sent as 16 rows.
        int matrices = solid.Kind == SolidKind.Model ? Rig.BoneCount : 1 + solid.FurtherCopies;
        // The span looks straight into the list's storage, so the list must not grow before Set is
        // done. Slice throws if the run reaches past its end.
        _program.Set("places", CollectionsMarshal.AsSpan(picture.Places).Slice(solid.Place, matrices));
        _program.Set("side", solid.SideColor);
        _program.Set("tint", solid.Tint);
    }

    public void Dispose() => _program.Dispose();
}
