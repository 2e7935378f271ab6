using System.Numerics;
using System.Runtime.InteropServices;
using Valley.Engine;

namespace Valley.Desktop;

/// <summary>A shader for solid things, with the light of the place.</summary>
internal sealed class SolidShader(string file, params string[] words) : IDisposable
{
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
    private Places? _places;

    /// <summary>Where the uniforms are; those that a shader has no use for are nowhere.</summary>
    private sealed class Places(ShaderProgram program)
    {
        public readonly int Matrices = program.Find("places"), Camera = program.Find("camera"), Side = program.Find("side"),
            Tint = program.Find("tint"), Facing = program.Find("facing"), Sun = program.Find("sun"), SunLight = program.Find("sunLight"),
            Sky = program.Find("sky"), Ground = program.Find("ground"), ToEye = program.Find("toEye"), Shallow = program.Find("shallow"),
            Deep = program.Find("deep"), Time = program.Find("time"), ShadowMap = program.Find("shadowMap"),
            ShadowSoft = program.Find("shadowSoft"), SunView = program.Find("sunView"), PlayerPos = program.Find(Material.PlayerPos),
            InSight = program.Find("inSight");
    }

    private Places Uniforms => _places ??= new Places(_program);

    /// <param name="up">-1 when the picture is drawn upside down.</param>
    public void Begin(WorldPicture picture, in Matrix4x4 camera, float up)
    {
        _program.Use();
        Mood mood = picture.Mood;
        ShaderProgram.Set(Uniforms.Camera, new ReadOnlySpan<Matrix4x4>(in camera));
        ShaderProgram.Set(Uniforms.Facing, -up);
        ShaderProgram.Set(Uniforms.Sun, mood.Sun);
        ShaderProgram.Set(Uniforms.SunLight, mood.SunLight);
        ShaderProgram.Set(Uniforms.Sky, mood.Sky);
        ShaderProgram.Set(Uniforms.Ground, mood.Ground);
        ShaderProgram.Set(Uniforms.ToEye, -picture.Forward);
        ShaderProgram.Set(Uniforms.Shallow, mood.ShallowWater);
        ShaderProgram.Set(Uniforms.Deep, mood.DeepWater);
        ShaderProgram.Set(Uniforms.Time, picture.Time);
        ShaderProgram.Set(Uniforms.InSight, picture.InSight);
        ShaderProgram.Set(Uniforms.PlayerPos, Material.Common.GetValueOrDefault(Material.PlayerPos, _nowhere));
    }

    public void SetShadows(int slot, in Matrix4x4 sunView, float softness)
    {
        _program.Use();
        ShaderProgram.Set(Uniforms.ShadowMap, slot);
        ShaderProgram.Set(Uniforms.SunView, new ReadOnlySpan<Matrix4x4>(in sunView));
        ShaderProgram.Set(Uniforms.ShadowSoft, softness);
    }

    public void Place(WorldPicture picture, in Solid solid)
    {
        int matrices = solid.Kind == SolidKind.Model ? Rig.BoneCount : 1 + solid.FurtherCopies;
        ShaderProgram.Set(Uniforms.Matrices, CollectionsMarshal.AsSpan(picture.Places).Slice(solid.Place, matrices));
        ShaderProgram.Set(Uniforms.Side, solid.SideColor);
        ShaderProgram.Set(Uniforms.Tint, solid.Tint);
    }

    public void Dispose() => _program.Dispose();
}
