/*
 * Turns a portrait into a bitmap on the processor. FacesOf poses the actors and flattens them and
 * the land into triangles in world space. PaintNow draws these into two rasters, one seen by the
 * viewer and one seen from the sun; then for each sample it takes the face that was hit, works the
 * point in space back out of its depth, and has Shade light it with sun, shadow, lamps and haze.
 * TopOf and SpanOf use the same triangles to measure a figure without painting it.
 */
using System.Numerics;
using SkiaSharp;
using Valley.Art;
using Valley.BattleView;
using Valley.Client;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>
/// Paints models without a display or a graphics card, on clear ground, in the light in which a window shows them: what
/// the shaders for solid things do in full quality is done here again.
/// </summary>
internal sealed class ModelPainter(int width, int height)
{
    /// <summary>
    /// Samples along each side of a pixel, so four for a pixel, which smooths the edges.
    /// </summary>
    private const int Samples = 2;
    /// <summary>
    /// Pixels of the shadow raster for a metre of reach, its largest side, and the farthest reach
    /// in metres. A reach of 10 gives a side of 2600; from about 15.4 on the side stays at 4000 and
    /// shadows get coarser.
    /// </summary>
    private const float ShadowPixels = 260, LargestShadow = 4000, FarthestShadow = 38;

    /// <summary>What lies this little behind something is not in its shadow, in metres.</summary>
    private const float ShadowGap = 0.05f;

    /// <summary>A large picture needs some 200 MB while it's painted.</summary>
    private const int LargePixels = 1_000_000, LargeAtOnce = 3;

    private const float LampPower = 5, HazeAtMost = 0.8f;

    /// <summary>
    /// Static, so that the limit counts for all painters together.
    /// </summary>
    private static readonly SemaphoreSlim _large = new(LargeAtOnce);
    private static readonly Mood _mood = Mood.Studio;

    /// <summary>
    /// Corners are already posed and placed in the world. Color is as stored in the model; Light
    /// makes it linear.
    /// </summary>
    private readonly record struct Face(Vector3 A, Vector3 B, Vector3 C, Vector3 Color, float Glow);

    /// <summary>
    /// The bitmap belongs to the caller, who has to dispose it.
    /// </summary>
    public SKBitmap Paint(Portrait portrait)
    {
        if (width * height < LargePixels) return PaintNow(portrait);
        // Waits outside the try, so that a failed wait doesn't release a place it never got.
        _large.Wait();
        try
        {
            return PaintNow(portrait);
        }
        finally
        {
            _large.Release();
        }
    }

    private SKBitmap PaintNow(Portrait portrait)
    {
        Face[] faces = FacesOf(portrait);
        Vector3 eye = portrait.LookAt + new Vector3(0, portrait.Lift, -portrait.Distance);
        Quaternion toView = Quaternion.Inverse(Angles.LookAlong(portrait.LookAt - eye));
        int columns = width * Samples, rows = height * Samples;
        // Samples that a metre covers at a distance of one metre. View is the angle from top to
        // bottom: 580 pixels have 1160 rows, and with a View of 33 that is 580 / tan 16.5°, about
        // 1958.
        float scale = rows / 2f / MathF.Tan(portrait.View / 2 * Angles.ToRadians);
        Raster picture = new(columns, rows);
        picture.Draw(faces.Length, i => (Seen(faces[i].A), Seen(faces[i].B), Seen(faces[i].C)));

        Quaternion toSun = Quaternion.Inverse(Angles.LookAlong(-_mood.Sun));
        // Measured from the first corner of every face. Max throws on an empty list, so a portrait
        // needs at least one face.
        float reach = MathF.Min(FarthestShadow, faces.Max(face => Vector3.Distance(face.A, portrait.LookAt)));
        int shadowSize = (int)MathF.Min(reach * ShadowPixels, LargestShadow);
        Raster shadows = new(shadowSize, shadowSize);
        shadows.Draw(faces.Length, i => (Lit(faces[i].A), Lit(faces[i].B), Lit(faces[i].C)));

        SKBitmap bitmap = new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        // Both rasters are complete before this starts, and each turn writes to its own row of the
        // bitmap, so the rows need no lock.
        Parallel.For(0, height, y =>
        {
            // A row may be longer in memory than its pixels, hence RowBytes for the start and
            // width * 4 for the length.
            Span<byte> bytes = bitmap.GetPixelSpan().Slice(y * bitmap.RowBytes, width * 4);
            for (int x = 0; x < width; x++)
            {
                Vector4 color = ColorAt(x, y);
                (bytes[x * 4], bytes[x * 4 + 1], bytes[x * 4 + 2], bytes[x * 4 + 3]) = ((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)color.W);
            }
        });
        return bitmap;

        Vector4 ColorAt(int x, int y)
        {
            Vector4 sum = default;
            for (int i = 0; i < Samples * Samples; i++)
            {
                int column = x * Samples + i % Samples, row = y * Samples + i / Samples, at = row * columns + column, hit = picture.Hits[at];
                // A sample without a hit adds neither colour nor alpha. With three of four hit,
                // alpha becomes 191 and the colour is weakened alike, which is the premultiplied
                // form the bitmap was made with.
                if (hit >= 0) sum += new Vector4(Shade(faces[hit], Unseen(column, row, picture.Depths[at])), 1);
            }
            return sum * (255f / (Samples * Samples));
        }

        // Nearness falls evenly across a face on the screen; the distance itself does not.
        Vector3 Seen(Vector3 point)
        {
            // Divides by the depth, so points must lie in front of the viewer. Y is turned round
            // because rows count downwards.
            Vector3 p = Vector3.Transform(point - eye, toView);
            return new Vector3(columns / 2f + p.X / p.Z * scale, rows / 2f - p.Y / p.Z * scale, 1 / p.Z);
        }

        // The way back from Seen: from the middle of a sample and its nearness to the point in the
        // world.
        Vector3 Unseen(int x, int y, float nearness)
        {
            float depth = 1 / nearness;
            Vector3 p = new((x + 0.5f - columns / 2f) / scale * depth, (rows / 2f - y - 0.5f) / scale * depth, depth);
            return eye + Vector3.Transform(p, Quaternion.Inverse(toView));
        }

        Vector3 Lit(Vector3 point)
        {
            // In units of reach, what lies within it falls between -1 and 1 and so fills the
            // raster. 2 - p.Z grows towards the sun, as 1 / p.Z in Seen grows towards the viewer.
            Vector3 p = Vector3.Transform(point - portrait.LookAt, toSun) / reach;
            return new Vector3((p.X + 1) * shadowSize / 2, (1 - p.Y) * shadowSize / 2, 2 - p.Z);
        }

        Vector3 Shade(in Face face, Vector3 at)
        {
            Vector3 up = Vector3.Normalize(Vector3.Cross(face.B - face.A, face.C - face.A)), toEye = Vector3.Normalize(eye - at);
            // A face seen from behind is lit on the side that shows, so the order of its corners
            // doesn't matter.
            if (Vector3.Dot(up, toEye) < 0) up = -up;
            // Lifting the point by 3 cm keeps a face from shadowing itself. The gap is divided by
            // reach because Lit measures depth in that unit.
            Vector3 seen = Light(face, up, toEye, shadows.OpenAt(Lit(at + up * 0.03f), ShadowGap / reach), portrait.Daylight, LampsAt(portrait.Lamps, at, up));
            if (portrait.Haze is not { } haze) return seen;
            // Counts depth behind the point looked at, not distance from the viewer. Halfway to
            // Ends the haze takes 0.5 * 0.8 = 0.4 of the colour.
            float far = Math.Clamp((at.Z - portrait.LookAt.Z) / haze.Ends, 0, 1);
            return Vector3.Lerp(seen, haze.Color, far * HazeAtMost);
        }
    }

    /// <summary>How high somebody reaches in his posture, with all that he carries.</summary>
    public static float TopOf(Actor actor) => FacesOf(actor).Max(face => MathF.Max(face.A.Y, MathF.Max(face.B.Y, face.C.Y)));

    /// <summary>How far to the left and to the right somebody reaches, as a portrait shows him: what is near looks wider.</summary>
    public static (float Left, float Right) SpanOf(Actor actor)
    {
        float distance = new Portrait(actor).Distance;
        // The divisor is 1 at the actor's own depth. A corner nearer by a fifth of the distance
        // has 0.8, so an X of 1 counts as 1.25.
        float[] seen = [.. FacesOf(actor).SelectMany(face => (Vector3[])[face.A, face.B, face.C]).Select(corner => corner.X / (1 + corner.Z / distance))];
        return (seen.Min(), seen.Max());
    }

    private static Vector3 LampsAt(IReadOnlyList<Lamp> lamps, Vector3 at, Vector3 up)
    {
        Vector3 light = Vector3.Zero;
        foreach (Lamp lamp in lamps)
        {
            Vector3 way = lamp.Place - at;
            float far = way.Length() / lamp.Reach;
            // Beyond its reach a lamp adds nothing. The squared fall below gets to zero just
            // there, so no edge shows; at half the reach a quarter is left.
            if (far >= 1) continue;
            // Light that comes round corners keeps what looks away from going black.
            float facing = 0.25f + 0.75f * MathF.Max(Vector3.Dot(up, Vector3.Normalize(way)), 0);
            light += Power(Palette.Rgb(lamp.Color), 2.2f) * facing * (1 - far) * (1 - far);
        }
        return light * LampPower;
    }

    private static Vector3 Light(in Face face, Vector3 up, Vector3 toEye, float open, Vector3 daylight, Vector3 lamps)
    {
        // Light is added up in linear values; Finish turns the sum back for the screen.
        Vector3 color = Power(face.Color, 2.2f);
        float towards = MathF.Max(Vector3.Dot(up, _mood.Sun), 0);
        // A face looking up gets the sky's light, one looking down the ground's, an upright one
        // half of both. Shadow takes away the sun's part alone.
        Vector3 light = color * (Vector3.Lerp(_mood.Ground, _mood.Sky, up.Y * 0.5f + 0.5f) + _mood.SunLight * towards * open);
        // Zero where the face looks straight at the viewer and strongest at the outline; faces
        // that look down get little of it.
        float edge = MathF.Pow(1 - Math.Clamp(Vector3.Dot(up, toEye), 0, 1), SolidLight.EdgePower) * (0.5f + 0.5f * up.Y);
        light += color * edge * _mood.Sky * SolidLight.EdgeStrength;
        light += new Vector3(MathF.Pow(MathF.Max(Vector3.Dot(up, Vector3.Normalize(toEye + _mood.Sun)), 0), SolidLight.GlossPower) * open * SolidLight.GlossStrength);
        // Daylight dims sky, sun and gloss but not the lamps, so a fire still lights its
        // surroundings in a dark scene.
        light = light * daylight + color * lamps;
        Vector3 glow = color * (SolidLight.GlowBrightness + face.Glow * SolidLight.GlowGrowth) * (0.5f + 0.3f * up.Y + 0.55f * towards + 0.3f * edge);
        return Finish(Vector3.Lerp(light, glow, MathF.Min(face.Glow, 1) * SolidLight.GlowShare) * SolidLight.Exposure);
    }

    private static Vector3 Finish(Vector3 light)
    {
        // Presses bright light together instead of cutting it off: 1 becomes about 0.80. Very
        // strong light ends slightly above 1, hence the clamp.
        Vector3 toned = light * (2.51f * light + new Vector3(0.03f)) / (light * (2.43f * light + new Vector3(0.59f)) + new Vector3(0.14f));
        Vector3 seen = Power(Vector3.Clamp(toned, Vector3.Zero, Vector3.One), 1 / 2.2f);
        // The weights add up to 1, so a grey stays the same whatever Purity is.
        Vector3 grey = new(Vector3.Dot(seen, new Vector3(0.3f, 0.6f, 0.1f)));
        return Vector3.Clamp(Vector3.Lerp(grey, seen, SolidLight.Purity), Vector3.Zero, Vector3.One);
    }

    /// <summary>
    /// Negative values become zero first, since a broken power of them would be NaN.
    /// </summary>
    private static Vector3 Power(Vector3 color, float exponent) => new(
        MathF.Pow(MathF.Max(color.X, 0), exponent), MathF.Pow(MathF.Max(color.Y, 0), exponent), MathF.Pow(MathF.Max(color.Z, 0), exponent));

    private static Face[] FacesOf(Portrait portrait)
    {
        // Land has no posture: with every bone at rest its corners stay where the mesh has them.
        Matrix4x4[] still = new Matrix4x4[Rig.BoneCount];
        Array.Fill(still, Matrix4x4.Identity);
        return [.. portrait.Actors.SelectMany(FacesOf), .. portrait.Land.SelectMany(mesh => FacesOf(mesh, still, SideColors.Neutral))];
    }

    private static IEnumerable<Face> FacesOf(Actor actor)
    {
        Model model = actor.Figure.Build();
        Matrix4x4[] bones = new Matrix4x4[Rig.BoneCount];
        Array.Fill(bones, Matrix4x4.Identity);
        // Moment is a share of the clip, so 0.3 is 30 percent of its length. Without the clip
        // "idle" is used, and without that the bones stay at rest.
        if ((model.Find(actor.Clip) ?? model.Find("idle")) is { } clip) model.Rig.Apply(clip.At(actor.Moment * clip.Seconds), bones);
        // Models look ahead, away from the viewer.
        Matrix4x4 place = Matrix4x4.CreateRotationY((180 + actor.Turn) * Angles.ToRadians) * Matrix4x4.CreateTranslation(actor.Place);
        // The bone's movement comes first, then turn and place, so an actor turns about his own
        // origin and not the world's.
        return FacesOf(model.Mesh, [.. bones.Select(bone => bone * place)], actor.Side);
    }

    private static IEnumerable<Face> FacesOf(Mesh mesh, Matrix4x4[] bones, Color side)
    {
        // One or two indices left over at the end are ignored. The first corner gives the colour
        // of the whole triangle.
        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3)
        {
            (Vector3 color, float glow) = ColorOf(mesh.Vertices[mesh.Indices[i]], side);
            yield return new Face(PlaceOf(i), PlaceOf(i + 1), PlaceOf(i + 2), color, glow);
        }

        Vector3 PlaceOf(int index)
        {
            WorldVertex vertex = mesh.Vertices[mesh.Indices[index]];
            // Tag holds the bone's number together with flags, so it must be masked before it is
            // an index.
            return Vector3.Transform(vertex.Position, bones[vertex.Tag & WorldVertex.BoneMask]);
        }
    }

    private static (Vector3 Color, float Glow) ColorOf(in WorldVertex vertex, Color side)
    {
        // Red is in the lowest byte, then green, blue and glow: 0x000000FF is pure red without
        // glow.
        Vector3 color = new Vector3(vertex.Color & 255, vertex.Color >> 8 & 255, vertex.Color >> 16 & 255) / 255;
        if ((vertex.Tag & WorldVertex.TakesSideColor) != 0) color *= new Vector3(side.R, side.G, side.B) * WorldVertex.SideBrightness;
        return (color, (vertex.Color >> 24) / WorldVertex.FullGlow);
    }
}
