/*
 * Measures and draws labels and checks what the recording Device received. Label sets letters to
 * size 100, so that widths read as hundredths of an em. PreferredWidth and PreferredHeight answer
 * without drawing, while Draw returns batches with four vertices for a letter, from which the
 * tests read lines, sizes, colours and places on the glyph page. Device.DrawnGlyphs adds up over a
 * test, so totals are compared.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public class TextTests : InterfaceTest
{
    public TextTests() => Background.IsStepped = true;

    public override void Dispose()
    {
        // The switch is static and would otherwise stay on for tests that come after.
        Background.IsStepped = false;
        base.Dispose();
    }

    private Text Label(string text, float width = 1000, float height = 100)
    {
        Text label = Box<Text>("label", 0, 0, width, height);
        (label.text, label.Size) = (text, 100);
        return label;
    }

    /// <summary>
    /// With a line break the widest line counts, 300 for three letters. A mark that isn't closed is
    /// plain text: six narrow signs and one wide letter, hence the loose tolerance of 60.
    /// </summary>
    [Theory]
    [InlineData("山谷", 200)]
    [InlineData("<size=50>山</size>谷", 150)]
    [InlineData("<color=#ff0000>山<b>谷</b></color>", 200)]
    [InlineData("山\n谷山谷", 300)]
    [InlineData("<size=山", 100 + 5 * 50)]
    public void The_width_is_known_without_a_window(string text, float expected)
    {
        // Chinese letters are as wide as they are high; Latin ones about half.
        Assert.Equal(expected, Label(text).PreferredWidth, expected > 300 ? 60 : 0.5f);
        Assert.Equal(0, Device.DrawnGlyphs);
    }

    [Theory]
    [InlineData("山谷山谷山谷", 1, 3)]
    [InlineData("山谷山，谷山", 1, 3)]
    [InlineData("a\u00A0山谷", 1, 2)]
    [InlineData("Emerald Valley", 3, 2)]
    [InlineData("一\n二", 1, 2)]
    [InlineData("", 1, 1)]
    public void Lines_break_where_the_language_allows_it(string text, float widthInEms, int lines)
    {
        // At 1 em the box is 230 wide: two letters of 100 fit and a third doesn't, so six letters
        // give three lines. Empty text still has the height of one line.
        Text label = Label(text, widthInEms * 100 + 130);
        float line = Label("山").PreferredHeight;
        Assert.Equal(lines, label.PreferredHeight / line, 0.01f);
    }

    /// <summary>
    /// Six letters at 5 ems would fall as 5 and 1; centred they become 3 3, left-aligned 4 2. A
    /// last line that is long enough stays, as in 5 3. Text after a line break is balanced by
    /// itself, and a comma may not begin a line, hence 4 3.
    /// </summary>
    [Theory]
    [InlineData("山谷山谷山谷", 5, "3 3")]
    [InlineData("山谷山谷山谷山谷山谷山", 5, "5 4 2")]
    [InlineData("山谷山谷山谷山谷山谷山谷山谷山", 6, "6 6 3")]
    [InlineData("山谷山谷山谷山谷", 5, "5 3")]
    [InlineData("山谷山谷山谷\n山谷", 5, "3 3 2")]
    [InlineData("山谷山谷谷，谷", 5, "4 3")]
    [InlineData("谷谷 谷谷 谷谷 谷", 7.5f, "4 3")]
    [InlineData("山谷山谷山谷山谷山谷山谷山谷山。谷谷谷谷谷谷", 10, "10 6 6")]
    [InlineData("山谷山谷山谷山", 5, "5 2", Align.Left)]
    [InlineData("山谷山谷山谷", 5, "4 2", Align.Left)]
    [InlineData("山谷山谷山谷山谷山谷山谷", 11, "9 3", Align.Left)]
    public void No_word_is_left_alone_on_the_last_line(string text, float widthInEms, string letters, Align align = Align.Center)
    {
        Label(text, widthInEms * 100 + 1, 600).Align = align;
        float line = Label("", 0).PreferredHeight;
        IEnumerable<float> heights = Assert.Single(Draw()).Vertices.Chunk(4).Select(corners => corners.Average(corner => corner.Position.Y));
        // The mean height of a letter's four corners, divided by the line height, names its line.
        // Y grows upwards, so descending order puts the top line first. Spaces have no corners and
        // aren't counted.
        Assert.Equal(letters, string.Join(' ', heights.GroupBy(height => MathF.Round(height / line)).OrderByDescending(it => it.Key).Select(it => it.Count())));
    }

    [Fact]
    public void What_players_write_is_never_read_as_marks()
    {
        Text escaped = Label(Markup.Escape("<size=5>山")), plain = Label("<size=5>山");
        Assert.True(escaped.PreferredWidth > 400);
        Assert.Equal(5, plain.PreferredWidth, 0.1f);
        // Escaping may not add width, and the invisible direction signs below count for nothing.
        Assert.Equal(Label("<").PreferredWidth, Label(Markup.Escape("<")).PreferredWidth);
        Assert.Equal(Label("Ann").PreferredWidth, Label("\u202EAn\u200En\u2066").PreferredWidth);
    }

    [Fact]
    public void Letters_are_drawn_once_for_each_size_and_are_coloured_by_marks()
    {
        Text label = Label("山<color=#ff0000>山</color>谷");
        label.Outline = 3;
        DrawnBatch batch = Assert.Single(Draw());
        // Two different letters, drawn as fill and as outline, make 4; the second 山 reuses the
        // first.
        Assert.Equal(4, Device.DrawnGlyphs);
        // The three outlines come before the three letters, so Skip(2) leaves the last outline and
        // the fills.
        Assert.Equal([Color.Black.Packed, Color.White.Packed, 0xFF0000FF, Color.White.Packed],
            batch.Vertices.Select(vertex => vertex.Color).Chunk(4).Select(corners => corners[0]).Skip(2));
        label.OutlineColor = Color.FromRgb(0x00FF00);
        Draw();
        Assert.Equal(4, Device.DrawnGlyphs);

        // Unlike a new outline colour, a new screen size needs all four glyphs again, which makes
        // 8.
        Screen.Resize(1280, 720);
        RunFrames(1);
        Draw();
        Assert.Equal(8, Device.DrawnGlyphs);
    }

    /// <summary>As the game's outline effect fills the channels of the vertices.</summary>
    private sealed class Outline : MeshEffect
    {
        protected override void OnCreated() => Need<Graphic>().Material = new Material("MVK Shaders/UI/OutlineEx");

        /// <summary>
        /// Pushes the corners 2 outwards from the middle of their triangle's bounds, which is the
        /// middle of the letter too, since half a rectangle spans the whole of it. The texture
        /// bounds come from the untouched corners and go along in Uv1 and Uv2; Normal.Z carries the
        /// same 2 that the test sets as Outline.
        /// </summary>
        public override void Modify(MeshBuilder mesh)
        {
            List<MeshVertex> triangles = [];
            mesh.GetTriangles(triangles);
            for (int i = 0; i < triangles.Count; i += 3)
            {
                MeshVertex[] corners = [.. triangles[i..(i + 3)]];
                Vector2 uvMin = corners.Select(corner => corner.Uv0).Aggregate(Vector2.Min), uvMax = corners.Select(corner => corner.Uv0).Aggregate(Vector2.Max);
                float middleX = (corners.Min(corner => corner.Position.X) + corners.Max(corner => corner.Position.X)) / 2;
                float middleY = (corners.Min(corner => corner.Position.Y) + corners.Max(corner => corner.Position.Y)) / 2;
                for (int j = 0; j < 3; j++)
                {
                    MeshVertex corner = corners[j];
                    corner.Position += new Vector3(corner.Position.X > middleX ? 2 : -2, corner.Position.Y > middleY ? 2 : -2, 0);
                    (corner.Uv1, corner.Uv2, corner.Uv3) = (uvMin, uvMax, new Vector2(1, 0));
                    (corner.Tangent, corner.Normal) = (new Vector4(0, 0, 0, 1), new Vector3(0, 0, 2));
                    triangles[i + j] = corner;
                }
            }
            mesh.SetTriangles(triangles);
        }
    }

    [Fact]
    public void An_outline_effect_looks_like_the_outline_of_the_text_itself()
    {
        Text label = Label("山谷");
        (label.Outline, label.OutlineColor) = (2, new Color(1, 0, 0));
        InterfaceVertex[] own = Draw()[0].Vertices;
        label.Outline = 0;
        label.Node.Add<Outline>();
        DrawnBatch effect = Assert.Single(Draw());
        // The effect's material is gone from the batch, and its vertices must equal those of the
        // label's own red outline, with positions rounded.
        Assert.Null(effect.Material);
        Assert.Equal(own.Select(Rounded), effect.Vertices.Select(Rounded));

        static (Vector3, Vector2, uint) Rounded(InterfaceVertex vertex) => (Vector3.Round(vertex.Position), vertex.Uv, vertex.Color);
    }

    [Fact]
    public void Automatic_sizes_are_the_largest_that_fit()
    {
        Text label = Label("山谷山谷", 200, 200);
        label.MaxSize = 60;
        // Wrapped, the text has room for the MaxSize of 60; in one line four letters share 200,
        // which gives 50.
        Assert.Equal(60, WidthOfFirstLetter(), 2f);
        label.Wrap = false;
        Assert.Equal(50, WidthOfFirstLetter(), 2f);
    }

    [Theory]
    [InlineData(10, 100, 14.8f)]
    [InlineData(10, 50, 12.5f)]
    [InlineData(10, 25, 10)]
    [InlineData(30, 200, 30)]
    public void Letters_too_small_to_read_grow_where_there_is_room(float size, float room, float drawn)
    {
        // Four letters in 50 can grow from 10 to 12.5; in 25 they keep 10 though they don't fit;
        // 30 is large enough and stays.
        Label("山谷山谷", room).Size = size;
        Assert.Equal(drawn, WidthOfFirstLetter(), 1f);
    }

    /// <summary>The recorded letters are half as wide as their line is high.</summary>
    private float WidthOfFirstLetter()
    {
        InterfaceVertex[] corners = Draw()[0].Vertices[..4];
        // The first two corners span the line's height, and Ascent + Descent is that height at
        // size 1, so the quotient is the size drawn.
        return (corners[1].Position.Y - corners[0].Position.Y) / (Font.Ascent + Font.Descent);
    }

    /// <summary>
    /// The expected signs stand as seen from left to right: Hebrew is turned round, 12 keeps its
    /// order and spaces aren't drawn. Arabic letters take their joined forms, and lam with alef
    /// becomes one sign, so four letters give three.
    /// </summary>
    [Theory]
    [InlineData("ab שלום 12 גד cd", "abדג12םולשcd")]
    [InlineData("بيت", "\uFE96\uFEF4\uFE91")]
    [InlineData("سلام", "\uFEE1\uFEFC\uFEB3")]
    [InlineData("دار", "\uFEAD\uFE8D\uFEA9")]
    public void Names_from_the_right_are_seen_in_their_order_and_joined(string text, string seen)
    {
        Label(text);
        Draw();
        Assert.Equal(seen, string.Concat(Device.DrawnCharacters.Select(character => (char)character)));
    }

    [Fact]
    public void A_full_page_is_replaced_without_a_wrong_letter()
    {
        for (int i = 0; i < 40; i++)
        {
            Text label = Box<Text>("label", 0, i * 20, 1900, 400);
            (label.Size, label.Wrap) = (300, false);
            label.text = string.Concat(Enumerable.Range(0, 4).Select(j => (char)(0x4E00 + i * 4 + j)));
        }
        Draw();
        // The page may be replaced during the first draw; the second must show all 160 letters at
        // places of their own, since a shared Uv would mean a wrong letter.
        List<DrawnBatch> next = Draw();
        Assert.Single(next);
        int letters = next[0].Vertices.Chunk(4).Select(corners => corners[0].Uv).Distinct().Count();
        Assert.Equal(160, letters);
    }

    [Fact]
    public void A_missing_letter_is_looked_for_in_other_fonts_and_then_drawn_as_a_box()
    {
        // With no files and no system fonts this font has no letters, so the one batch holds a
        // box, which needs no glyph.
        Font lonely = new([], withSystemFonts: false);
        Text label = Label("山");
        label.Font = lonely;
        Draw();
        Assert.Equal(0, Device.DrawnGlyphs);
        Assert.Single(Device.Batches);
        label.Font = null;
        label.text = "\u0E01";
        Draw();
        // Whether the letter is found depends on the machine's fonts, so 0 and 1 both pass.
        Assert.InRange(Device.DrawnGlyphs, 0, 1);
    }

    [Fact]
    public void One_hand_writes_all_letters_of_a_title()
    {
        Label("Zoë").Display = true;
        Draw();
        Assert.Single(Device.Fonts);
    }

    [Fact]
    public void Enlarged_letters_are_as_sharp_as_others_once_they_rest()
    {
        Text label = Label("山谷");
        float sharp = Sharpness();
        label.Node.LocalScale = new Vector3(1.5f);
        // Repeated draws with an unchanged scale let the label come to rest and get sharp glyphs.
        for (int i = 0; i < 12; i++) Draw();
        Assert.Equal(sharp, Sharpness(), 0.01f);

        int drawn = Device.DrawnGlyphs;
        for (int i = 0; i < 60; i++)
        {
            // Swaying by 1 percent around 1.5 may not cause glyphs to be drawn again.
            label.Node.LocalScale = new Vector3(1.5f + 0.015f * MathF.Sin(i / 15f));
            Draw();
        }
        Assert.Equal(drawn, Device.DrawnGlyphs);

        // Pixels of the picture for one pixel of the first letter, times the size of the page.
        float Sharpness()
        {
            InterfaceVertex[] corners = Draw()[0].Vertices[..4];
            return Width(corner => corner.Position.X) / Width(corner => corner.Uv.X);

            float Width(Func<InterfaceVertex, float> place) => corners.Max(place) - corners.Min(place);
        }
    }
}
