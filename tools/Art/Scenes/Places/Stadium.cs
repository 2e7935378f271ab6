/*
 * Builds a curved stand of seats, its crowd and four flags on masts, in the colours handed to the
 * constructor. Build lays the ground, walks the sections from one end of the arc to the other and
 * the rows from front to back, and lets Fan fill most of the places. On turns an angle, a distance
 * and a height into a point, so wall, seats, people and masts share one centre. Dim pulls the
 * stand and crowd toward the dusk, while Mast paints at full strength.
 */
using System.Numerics;

namespace Valley.Art;

/// <summary>The seats of one side, full of people who came to see how a battle begins and ends. It has the colours of the side.</summary>
public sealed class Stadium(uint cloth, uint dusk, uint top, uint bottom) : Place
{
    private const int Rows = 7, Sections = 34;
    /// <summary>
    /// Arc is in radians: 1.9 is about 109 degrees, half of it to each side of straight ahead.
    /// </summary>
    private const float FirstRow = 13.5f, Deep = 1.25f, Rise = 0.82f, Wall = 2.2f, Arc = 1.9f;

    public override Vector3 LookAt => new(0, 4.2f, 5);

    public override (uint Top, uint Bottom) Sky => (top, bottom);

    public override uint Evening => 0x5A5A70;

    public override IReadOnlyList<Lamp> Lamps => [new(new Vector3(0, 6, 9), 10, cloth)];

    private static IEnumerable<Vector3> Masts => [On(-0.66f, 22, 6.6f), On(-0.42f, 23, 6.8f), On(0.42f, 23, 6.8f), On(0.66f, 22, 6.6f)];

    public override IEnumerable<ShapeBuilder> Build()
    {
        ShapeBuilder seats = new(121), people = new(122), flags = new(123);
        seats.Paint(Dim(0xb09a78)).Quad(new(-20, 0, -6), new(-20, 0, 20), new(20, 0, 20), new(20, 0, -6));
        for (int i = 0; i < Sections; i++)
        {
            // The end of one section equals the start of the next, so no gap opens: section 0 runs
            // from -0.95 to about -0.894. The float in each division keeps it from rounding to
            // zero.
            float from = (i / (float)Sections - 0.5f) * Arc, to = ((i + 1f) / Sections - 0.5f) * Arc;
            seats.Paint(Dim(i % 2 == 0 ? cloth : 0xffffff)).Quad(On(from, FirstRow, 0), On(from, FirstRow, Wall), On(to, FirstRow, Wall), On(to, FirstRow, 0));
            for (int row = 0; row < Rows; row++)
            {
                // The first row lies at 1.7, half a unit below the top of the wall; the last
                // starts at distance 21 and height 6.62.
                float far = FirstRow + row * Deep, high = Wall - 0.5f + row * Rise;
                seats.Paint(Dim(row % 2 == 0 ? 0x8a7c74u : 0x7a6c68u)).Quad(On(from, far, high), On(from, far + Deep, high), On(to, far + Deep, high), On(to, far, high));
                // The riser ends just where the next row begins, so Deep and Rise must serve both.
                seats.Quad(On(from, far + Deep, high), On(from, far + Deep, high + Rise), On(to, far + Deep, high + Rise), On(to, far + Deep, high));
                for (int seat = 0; seat < 2; seat++)
                    if (people.Between(0, 1) < 0.86f) Fan(people, On(float.Lerp(from, to, (seat + 0.5f) / 2), far + 0.5f, high));
            }
        }
        foreach (Vector3 mast in Masts) Mast(flags, mast);
        return [seats, people, flags];
    }

    /// <summary>
    /// Angle 0 points along z, and a positive angle goes toward positive x.
    /// </summary>
    private static Vector3 On(float angle, float far, float high) => new(MathF.Sin(angle) * far, high, MathF.Cos(angle) * far);

    /// <summary>Nearly the colour of the night: in front of it stand the heroes, with much in their hands.</summary>
    private Vector3 Dim(uint color) => Vector3.Lerp(Palette.Rgb(dusk), Palette.Rgb(color), 0.24f);

    /// <summary>Some jump, some wear the colours.</summary>
    private void Fan(ShapeBuilder b, Vector3 at)
    {
        float leap = b.Between(0, 1) < 0.3f ? b.Between(0.15f, 0.4f) : 0;
        Vector3 own = Dim(b.Pick(cloth, cloth, 0xffffffu, 0x9a8ac0u, 0x7ab09au));
        using ShapeBuilder.GroupEnd _ = b.At(at.X, at.Y + leap, at.Z).Group();
        b.Paint(own).At(0, 0.32f, 0).Box(0.46f, 0.56f, 0.3f, 0);
        b.Paint(Dim(b.Pick(0xf0c8a0u, 0xd8a070u, 0xfff0dcu, 0xc0d890u, 0xe8a860u))).At(0, 0.78f, 0).Box(0.38f, 0.36f, 0.34f, 0);
        // Only those who leap get the raised arms.
        if (leap <= 0) return;
        foreach (int side in Palette.Both) b.At(0.27f * side, 0.84f, 0).Turn(0, 0, -14 * side).Box(0.11f, 0.5f, 0.11f, 0);
    }

    /// <summary>The flag of the side.</summary>
    private void Mast(ShapeBuilder b, Vector3 at)
    {
        using ShapeBuilder.GroupEnd _ = b.At(at).Group();
        b.Paint(0x8a8090).Lathe(6, (0.14f, -2), (0.1f, 4.6f), (0, 4.7f));
        b.Paint(cloth).At(1.2f, 3.7f, 0).Plate(0.06f, 0, (-1.1f, -0.8f), (1.3f, -0.6f), (0.9f, 0.1f), (1.3f, 0.8f), (-1.1f, 0.8f));
        b.Paint(0xfff0d0, 0.4f).At(0.9f, 3.7f, -0.1f).Turn(0, 180, 0).Star(5, 0.5f, 0.22f, 0.06f, 0.5f);
    }
}
