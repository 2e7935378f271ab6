/*
 * Builds the many small pictures for battle panels, the result details and the tutorial. All
 * gathers the groups, of which Heads can also be called from outside with another folder, as
 * KillBanners does to get the same heads under its own path. Most parts layer discs, rims and a
 * sign from signs around the centre given by Middle, and Dark supplies the shaded partner of a
 * named colour. The groups only describe parts; colours are looked up by name when a callback
 * paints, so a name must be known to the brush by then.
 */
using SkiaSharp;
using Valley.Engine;

namespace Valley.ContentBuild;

/// <summary>What the battle's smaller panels show: scores, portraits' grounds, votes, wounds, the marks of the tutorial.</summary>
internal static class PanelParts
{
    private const string Battle = "Img/Dynamic_MobaBattle/";
    private const string Detail = "Img/Dynamic_BattleOver/";
    private const int HeadSize = 120;

    private static readonly Color _white = Color.White;

    public static IEnumerable<SkinPart> All(Signs signs) =>
        [.. Heads(Battle), .. Fills, .. Scores(signs), .. Votes(signs), DeathSign(signs), .. DetailGrounds, .. Skin(signs), .. Guide(signs)];

    /// <summary>The ground behind a hero's head and the rim over it: 1 and 2 blue, 3 and 4 red.</summary>
    public static IEnumerable<SkinPart> Heads(string folder)
    {
        // Each row yields two pictures that are meant to lie on each other, which is why ground
        // and rim share HeadSize. A new row needs two file names and a colour name.
        foreach ((string color, string ground, string rim) in new[] { ("own", "kill_head_001", "kill_head_002"), ("other", "kill_head_003", "kill_head_004") })
        {
            yield return new SkinPart(folder + ground, HeadSize, HeadSize, 4, (brush, area) =>
            {
                brush.Shadow(area, HeadSize / 2f, 0.5f, 2, 3);
                brush.Disc(Middle(area), HeadSize / 2f, brush["ink"]);
                brush.Disc(Middle(area), HeadSize / 2f - 4, brush[color].Lighter(0.1f), Dark(brush, color));
            });
            yield return new SkinPart(folder + rim, HeadSize, HeadSize, 0, (brush, area) =>
            {
                // A thin dark line runs along the outside, then the area shrinks by 2 on each side
                // and the coloured rim, with its radius reduced by the same 2, covers the inner
                // part of that line.
                brush.Rim(area, HeadSize / 2f, 3, brush["ink"].WithAlpha(0.8f));
                area.Inflate(-2, -2);
                brush.Rim(area, HeadSize / 2f - 2, 6, brush[color].Lighter(0.55f), brush[color]);
            });
        }
    }

    /// <summary>How far the capture point is taken. In the large battle the game gives the colour.</summary>
    private static IEnumerable<SkinPart> Fills =>
    [
        Fill("zhanglingkuang01", "own"), Fill("zhanglingkuang02", "other"), Fill("jingdutiaolan", "white"), Fill("jingdutiaohong", "white"),
    ];

    /// <summary>
    /// The side insets of 13 are just larger than the corner radius of 12, so a bar of any length
    /// keeps its round ends. The white gloss is 5 high with a radius of 2.5, which rounds its ends
    /// fully.
    /// </summary>
    private static SkinPart Fill(string name, string color) => new(Battle + name, 48, 24, 0, new Insets(13, 10, 13, 10), (brush, area) =>
    {
        brush.Box(area, 12, brush[color].Lighter(0.25f), brush[color]);
        brush.Box(new SKRect(area.Left + 8, area.Top + 4, area.Right - 8, area.Top + 9), 2.5f, _white.WithAlpha(0.5f));
    });

    /// <summary>Rounds won: a star is bright for each.</summary>
    private static IEnumerable<SkinPart> Scores(Signs signs) => Enumerable.Range(0, 3).Select(won => new SkinPart($"{Battle}proficiency_06_{won + 1}", 92, 44, 0, (brush, area) =>
    {
        // Two stars with their centres at 22 and 70. The number in the name is one more than the
        // rounds won: picture 1 shows no bright star, picture 2 the left one and picture 3 both.
        for (int i = 0; i < 2; i++)
        {
            SKPoint at = new(area.Left + 22 + i * 48, area.MidY);
            brush.Disc(at, 21, brush["ink"].WithAlpha(0.7f));
            signs.Draw(brush, "star", at, 34, i < won ? brush["gold"] : brush["grey-lip"]);
        }
    }));

    private static IEnumerable<SkinPart> Votes(Signs signs) =>
        new[] { ("1", "own", "check"), ("2", "other", "close"), ("3", "grey", "question") }.Select(it => new SkinPart($"{Battle}fighting_ui_surrender{it.Item1}", 96, 96, 0, (brush, area) =>
        {
            brush.Disc(Middle(area), 46, brush["ink"].WithAlpha(0.7f));
            signs.Draw(brush, "person", new SKPoint(area.MidX, area.MidY - 2), 70, brush[it.Item2]);
            // The badge sits 20 from the right and bottom edges with a radius of 19, so it stays
            // inside the picture. Its dark disc covers part of the person, and therefore it is
            // painted later.
            SKPoint mark = new(area.Right - 20, area.Bottom - 20);
            brush.Disc(mark, 19, brush["ink"]);
            signs.Draw(brush, it.Item3, mark, 26);
        }));

    private static IEnumerable<SkinPart> DetailGrounds
    {
        get
        {
            yield return new SkinPart(Detail + "clearing_skill_02", 64, 64, 0, (brush, area) =>
            {
                brush.Disc(Middle(area), 32, brush["well"]);
                brush.Rim(area, 32, 3, brush["steel"].WithAlpha(0.6f));
            });
            foreach ((string team, string color) in new[] { ("blueteam", "own"), ("redteam", "other") })
            {
                yield return new SkinPart($"{Detail}clearing_{team}_base", 128, 64, 0, new Insets(40, 20, 40, 20), (brush, area) =>
                {
                    brush.Box(area, 18, brush["well"].WithAlpha(0.85f));
                    // The team colour lies over the dark box and thins from 0.75 to 0.25 across
                    // the width, so the far end is mostly the ground.
                    brush.Across(area, 18, Dark(brush, color).WithAlpha(0.75f), Dark(brush, color).WithAlpha(0.25f));
                    // The bright strip is 8 wide and lies within the left inset of 40, so it keeps
                    // its width when the ground is stretched; Inside trims it to the rounded
                    // corners.
                    brush.Inside(area, 18, () => brush.Box(area with { Right = area.Left + 8 }, 0, brush[color].Lighter(0.3f), brush[color]));
                });
                yield return new SkinPart($"{Detail}role_{team}_shade", 96, 96, 0, (brush, area) =>
                    brush.Box(area, 16, brush[color], Dark(brush, color)));
            }
        }
    }

    private static IEnumerable<SkinPart> Skin(Signs signs)
    {
        yield return new SkinPart("Skin/close", 76, 76, 8, (brush, area) =>
        {
            brush.Shadow(area, 38, 0.45f, 4, 4);
            // The gold disc is 3.5 larger than the one painted over it, and what remains visible
            // is the golden rim.
            brush.Disc(Middle(area), 38, brush["gold-light"], brush["gold-dark"]);
            brush.Disc(Middle(area), 34.5f, brush["raised"].Lighter(0.18f), brush["panel"]);
            signs.Draw(brush, "close", Middle(area), 36, _white);
        });
        foreach (string side in (string[])["own", "other"])
            yield return new SkinPart($"Skin/base-{side}", 64, 64, 0, (brush, area) =>
            {
                brush.Disc(Middle(area), 32, brush["ink"].WithAlpha(0.85f));
                brush.Rim(area, 32, 3.5f, brush[side].Lighter(0.2f), brush[side]);
                signs.Draw(brush, "crown", Middle(area), 37, brush[side]);
            });
        // The dark one lies below; the bright one fills with the life that is left.
        foreach ((string name, string sign) in new[] { ("guard", "shield"), ("point", "flag") })
        {
            // Both versions have the same size, disc radius and sign size, so that the bright one
            // covers the dark one exactly. Change them together.
            yield return new SkinPart($"Skin/{name}", 56, 56, 0, (brush, area) =>
            {
                brush.Disc(Middle(area), 28, brush["ink"].WithAlpha(0.8f));
                signs.Draw(brush, sign, Middle(area), 34, brush["grey-lip"]);
            });
            yield return new SkinPart($"Skin/{name}-alive", 56, 56, 0, (brush, area) =>
            {
                brush.Disc(Middle(area), 28, brush["neutral"].Lighter(0.2f), brush["gold-dark"]);
                signs.Draw(brush, sign, Middle(area), 34, _white);
            });
        }
        yield return new SkinPart("Skin/wounds", 480, 270, 0, (brush, area) => Edges(brush, area, Color.FromRgb(0xFF2A2A)));
        yield return new SkinPart("Skin/rays", 480, 480, 0, (brush, area) =>
        {
            for (int i = 0; i < 12; i++)
            {
                brush.Canvas.Save();
                // Twelve turns of 30 degrees fill the circle. A ray spreads 34 to each side at a
                // distance of 224, about 17 degrees in all, which leaves gaps of about 13 between
                // the rays.
                brush.Canvas.RotateDegrees(i * 30, area.MidX, area.MidY);
                // At this size the coordinates are whole (240, 206, 16, 274), so no decimal sign
                // of the current culture can get into the path data.
                brush.Path($"M{area.MidX} {area.MidY} L{area.MidX - 34} {area.Top + 16} H{area.MidX + 34} Z", _white.WithAlpha(0), _white.WithAlpha(0.3f));
                brush.Canvas.Restore();
            }
        });
    }

    private static SkinPart DeathSign(Signs signs) => new(Battle + "death_sign", 140, 140, 0, (brush, area) =>
    {
        brush.Disc(Middle(area), 70, brush["ink"].WithAlpha(0.75f));
        // The radius is half of the part's size of 140; a change of size has to be carried over to
        // the disc and the rim.
        brush.Rim(area, 70, 5, brush["faint"], brush["steel"]);
        signs.Draw(brush, "skull", Middle(area), 84);
    });

    /// <summary>The ring around what is to be pressed, the hand that points at it, the line to the words.</summary>
    private static IEnumerable<SkinPart> Guide(Signs signs)
    {
        yield return new SkinPart("Skin/guide-ring", 256, 256, 12, (brush, area) =>
        {
            // The wide, pale rim comes first and looks like a glow, because the narrower bright
            // one covers only its outer 9.
            brush.Rim(area, 128, 20, brush["gold"].WithAlpha(0.35f));
            brush.Rim(area, 128, 9, brush["gold-light"], brush["gold"]);
        });
        yield return new SkinPart("Skin/guide-hand", 96, 96, 0, (brush, _) =>
        {
            const string hand = "M8 6 C14 0 22 2 26 8 L44 32 C48 26 56 26 60 32 C64 28 72 28 75 35 C80 33 87 36 88 43 L92 66 L70 92 L48 82 L26 62 C20 56 27 48 34 52 L40 56 L8 18 C5 14 5 9 8 6 Z";
            using SKPath path = SKPath.ParseSvgPathData(hand);
            using SKPaint line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 7, StrokeJoin = SKStrokeJoin.Round, Color = brush["ink"].Sk() };
            // The line is 7 wide and centred on the outline, and the hand painted over it hides
            // the inner half, so 3.5 of dark border remains. The path is parsed here for the
            // stroke alone, since brush.Path takes the text itself.
            brush.Canvas.DrawPath(path, line);
            brush.Path(hand, _white, Color.FromRgb(0xD5DDF8));
        });
        // Begins at the rim of the largest ring.
        yield return new SkinPart("Skin/guide-line", 24, 360, 4, (brush, area) =>
            brush.Box(new SKRect(area.MidX - 3, area.Top, area.MidX + 3, area.Bottom - 130), 3, brush["gold-light"]));
    }

    /// <summary>A narrow frame that leaves the picture its colours.</summary>
    private static void Edges(Brush brush, SKRect area, Color color)
    {
        const float width = 0.1f;
        // The frame is measured by the height on all four sides, so it is equally wide everywhere:
        // 27 for the 270 high wounds picture.
        float reach = area.Height * width;
        foreach ((SKPoint edge, SKPoint inside) in new[]
        {
            (new SKPoint(area.Left, 0), new SKPoint(area.Left + reach, 0)), (new SKPoint(area.Right, 0), new SKPoint(area.Right - reach, 0)),
            (new SKPoint(0, area.Top), new SKPoint(0, area.Top + reach)), (new SKPoint(0, area.Bottom), new SKPoint(0, area.Bottom - reach)),
        })
        {
            using SKPaint paint = new() { IsAntialias = true };
            // Each gradient runs straight inwards from one edge, so its other coordinate has no
            // effect and is left at 0. The strength falls from 0.7 to 0.22 within the first 40
            // percent of the reach, then slowly to nothing.
            paint.Shader = SKShader.CreateLinearGradient(edge, inside,
                [color.WithAlpha(0.7f).Sk(), color.WithAlpha(0.22f).Sk(), color.WithAlpha(0).Sk()], [0, 0.4f, 1], SKShaderTileMode.Clamp);
            // The whole area is filled each time, but Clamp continues the last, fully transparent
            // colour past the reach, so only the border is tinted. In the corners two gradients
            // add up.
            brush.Canvas.DrawRect(area, paint);
        }
    }

    /// <summary>
    /// Moves a named colour 55 percent of the way to ink, so shades follow when the brush's colours
    /// change.
    /// </summary>
    private static Color Dark(Brush brush, string color) => Color.Lerp(brush[color], brush["ink"], 0.55f);

    private static SKPoint Middle(SKRect area) => new(area.MidX, area.MidY);
}
