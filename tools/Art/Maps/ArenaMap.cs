using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Art;

/// <summary>
/// One against one: a court of dark slate that floats above the clouds, while the sun goes down. In its middle the dark
/// plate of the point in a crown of golden rays; a line of light runs around it, blue at one end and red at the other.
/// All of it stays darker than those who fight there.
/// </summary>
public sealed partial class ArenaMap
{
    private const float HalfWidth = 19, HalfHeight = 10, CourtWidth = HalfWidth - 0.6f, CourtHeight = HalfHeight - 0.6f, CourtDiagonal = 22;

    private static readonly Mood _sunset = new()
    {
        // Low, and a little from the front: shadows are long, but nobody turns his dark side to the eye.
        Sun = Vector3.Normalize(new Vector3(-0.85f, 0.62f, -0.5f)),
        SunLight = new Vector3(3.1f, 2.25f, 1.5f),
        Sky = new Vector3(0.46f, 0.46f, 0.84f),
        Ground = new Vector3(0.34f, 0.2f, 0.32f),
        Background = new Vector3(0.22f, 0.13f, 0.34f),
        DarkCorners = 0.7f,
    };

    private static readonly Vector3 _amber = Palette.Rgb(0xff9a3c);

    private readonly GroundPieces _pieces = new(), _depths = new(20);
    private readonly Random _random = new(21);
    private readonly Terrain _terrain;
    private readonly MapSite[] _bushes;

    private ArenaMap(MapPlan plan)
    {
        _bushes = [.. plan.All(ETileType.EGrass)];
        _discRadius = plan.All(ETileType.EMachine).Single().Size.X / 2;
        _crownRadius = _discRadius + CrownWidth;
        _terrain = new Terrain(HeightAt,
            new Surface(p => -1.2f - Rim(p), p => Mix(p, 0x6a4a66, 0x50405e, 2) * Math.Clamp(1.05f - Rim(p) * 0.24f, 0.3f, 1)),
            new Surface(p => MathF.Max(Garden(p), Court(p)), p => Mix(p, 0x2c3b3c, 0x3a4a40, 2)),
            new Surface(Court, p => SlateAt(p) * 0.8f),
            new Surface(_ => -1, p => Mix(p, 0x44594a, 0x5b6c4c, 3)));
    }

    public static Land Build(MapPlan plan)
    {
        ArenaMap map = new(plan);
        map._pieces.Cover(map._terrain, 32, 26, p => Rim(p) < 4.4f);
        map.LayFloor();
        map.LayEdge();
        foreach (int s in Palette.Both)
        {
            map.LayBornArea(s);
            map.BuildRuins(s);
            foreach (MapSite bush in map._bushes) map.PlantGarden(bush.Place * s, bush.Size);
            map.FloatIslets(s);
        }
        map.GrowWilds();
        map.DriftClouds();
        map.SpreadDepths();
        return new Land(_sunset, [.. map._pieces.Build(), .. map._depths.Build()], []);
    }

    // An eight-cornered court on a ragged rock: the way to its edge, below 0 inside.

    private static float Court(Vector2 p) => EightCorners(p, CourtWidth, CourtHeight, 0, CourtDiagonal);

    private static float Rim(Vector2 p) => EightCorners(p, HalfWidth + 0.7f, HalfHeight + 0.3f, 1, CourtDiagonal + 0.5f) - 1.1f * Noise.At(p, 5, 3);

    private static float EightCorners(Vector2 p, float halfWidth, float halfHeight, float round, float diagonal) =>
        MathF.Max(Outline.Box(p, 0, 0, halfWidth, halfHeight, round), (MathF.Abs(p.X) + MathF.Abs(p.Y) - diagonal) * 0.707f);

    private static float HeightAt(Vector2 p)
    {
        float rim = Rim(p), court = Court(p);
        float mound = rim < -1 && court > 0.4f ? 0.45f * Noise.Smooth((court - 0.4f) / 1.4f) * Noise.At(p, 3) : 0;
        return mound - 13 * Noise.Smooth((rim + 0.5f) / 5.4f);
    }

    private static Vector3 Mix(Vector2 p, uint one, uint other, float scale) =>
        Vector3.Lerp(Palette.Rgb(one), Palette.Rgb(other), Noise.At(p, scale));

    private static Vector3 SideAt(float x) => ToVector(x > 0 ? SideColors.Red : SideColors.Blue);

    private static Vector3 ToVector(Color color) => new(color.R, color.G, color.B);

    private float Between(float low, float high) => low + (high - low) * _random.NextSingle();

    private Vector3 OnGround(Vector2 p) => new(p.X, _terrain.HeightAt(p), p.Y);
}
