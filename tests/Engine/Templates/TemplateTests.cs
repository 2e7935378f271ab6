/*
 * Checks the path from XML to living nodes: TemplateReader.Read builds a Template and collects
 * faults, and Copy makes trees of nodes from it. PanelPart and PanelEntry offer members of several
 * kinds for the reader to fill. Templates keeps its lookups for texts, assets and styles in static
 * members, so the constructor empties those for assets and styles, and a test sets what it needs
 * before it reads.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Tests.Engine;

public sealed class PanelPart : Behaviour
{
    public Node? Target;
    public PanelPart? Partner;
    public string Words = "";
    public float[] Steps = [];
    public Color Tint;
    public List<PanelEntry> Entries = [];

    /// <summary>
    /// Counts the OnCreated calls of all parts; being static, it is set to 0 by the constructor of
    /// TemplateTests.
    /// </summary>
    public static int Created;

    protected override void OnCreated() => Created++;
}

public sealed class PanelEntry
{
    public string Name { get; set; } = "";
    public int Amount { get; set; }
}

public class TemplateTests : EngineTest
{
    public TemplateTests()
    {
        // Makes this assembly's types known, so that an element such as PanelPart can be found by
        // name.
        OwnCode.Add(typeof(PanelPart).Assembly);
        PanelPart.Created = 0;
        Templates.FindAsset = (_, _) => null;
        Templates.Styles = new StyleSheet();
    }

    private static Template Read(string xml, out List<TemplateFault> faults)
    {
        faults = [];
        return TemplateReader.Read("Windows/Sample", "Sample.xml", xml, faults)!;
    }

    [Fact]
    public void Words_of_a_template_follow_the_language_until_code_writes_others()
    {
        string language = "中";
        // The lambda reads the captured variable at each call, so the later change of language
        // shows after TranslateAll.
        Templates.FindText = id => language + id;
        Template template = Read("""
            <Node name="Sample"><Text name="kept" text="@1" /><Text name="written" text="@2" /><Text name="copied" text="@3" /></Node>
            """, out _);
        Node window = template.Copy();
        window.Need<Text>("written").text = "南风";
        // A copy of a copy: its translated labels must keep their ids, and the written one its
        // words.
        Node second = window.Copy();
        language = "en";
        Text.TranslateAll();
        Assert.Equal(["en1", "南风", "en3", "en1", "南风", "en3"],
            new[] { window, second }.SelectMany(copy => copy.GetAll<Text>()).Select(label => label.text));
    }

    [Fact]
    public void A_file_becomes_a_tree_whose_copies_are_alive_and_point_at_themselves()
    {
        Templates.FindText = id => id == 17 ? "收到" : "?";
        Template template = Read("""
            <Node name="Sample" place="fill">
              <PanelPart name="a" place="top-right -40 -30 200 100" target="b/c" partner="b" words="@17" steps="1 2.5 3" tint="#ff000080">
                <Node name="inner" place="fill 10 20 30 40" />
              </PanelPart>
              <Node name="b" active="false">
                <Add type="PanelPart" partner="a"><entries><x name="gold" amount="5" /><x name="gem" amount="2" /></entries></Add>
                <Node name="c" />
              </Node>
            </Node>
            """, out List<TemplateFault> faults);
        Assert.Empty(faults);
        Assert.Equal(0, PanelPart.Created);

        Node canvas = new("canvas");
        canvas.Add<Rect>().SizeDelta = new Vector2(1000, 600);
        Node copy = template.Copy(canvas);

        // Two PanelParts exist, but the one in b is inactive, so its OnCreated hasn't run.
        Assert.Equal(1, PanelPart.Created);
        PanelPart a = copy.Need<PanelPart>("a");
        Assert.Same(copy.Find("b/c"), a.Target);
        Assert.Same(a, a.Partner!.Partner);
        Assert.Equal("收到", a.Words);
        Assert.Equal([1, 2.5f, 3], a.Steps);
        Assert.Equal(0.5f, a.Tint.A, 0.01);
        Assert.Equal([("gold", 5), ("gem", 2)], a.Partner.Entries.Select(entry => (entry.Name, entry.Amount)));

        Assert.Equal(new Vector2(1000, 600), copy.Rect!.Size);
        // Seen from the canvas's middle, the top right corner is (500, 300); -40 and -30 lead to
        // (460, 270). The inner node is 200 - 10 - 30 = 160 wide and 100 - 20 - 40 = 40 high.
        Assert.Equal(new Vector3(460, 270, 0), copy.Need("a").Position);
        Assert.Equal(new Vector2(160, 40), copy.Need<Rect>("a/inner").Size);
    }

    [Fact]
    public void All_faults_of_a_file_are_told_with_their_places_and_the_rest_loads()
    {
        Template template = Read("""
            <Node name="Sample">
              <Blob name="a" />
              <PanelPart name="b" wrds="x" steps="1 two" target="nowhere" />
              <Node name="c" place="upper 1 2" />
              <Use template="Windows/None" />
            </Node>
            """, out List<TemplateFault> faults);
        // Columns count from 1 and point at the name of the element or attribute: Blob, after two
        // spaces and a bracket, is at 4. Sorting makes the order in which faults are found
        // irrelevant.
        Assert.Equal([(2, 4), (3, 23), (3, 32), (3, 46), (4, 18), (5, 8)], faults.Select(fault => (fault.Line, fault.Column)).Order());
        // The unknown Blob still leaves a node, while the missing template leaves none.
        Assert.Equal(["a", "b", "c"], template.Root.Children.Select(child => child.Name));
    }

    [Theory]
    [InlineData("panel/title", "The template \"Windows/Sample\" has no Text at \"panel/title\"")]
    [InlineData("panel/cell", "The template \"Cells/Item\" has no Text at \".\"")]
    [InlineData("panel/cell/row/name", "The template \"Cells/Item\" has no Text at \"row/name\"")]
    public void Whoever_misses_something_names_the_template_that_lacks_it(string path, string complaint)
    {
        Template item = TemplateReader.Read("Cells/Item", "Item.xml", """<Node><Node name="row" /></Node>""", [])!;
        Templates.FindAsset = (_, _) => item;
        Node window = Read("""<Node><Node name="panel"><Use template="Cells/Item" name="cell" /></Node></Node>""", out _).Copy(new Node("Canvas"));
        // The search starts at panel, yet the complaint gives the path from the root of the
        // template that owns the last node reached, such as row/name within Cells/Item.
        Assert.Equal(complaint, Assert.Throws<InvalidOperationException>(() => window.Need("panel").Need<Text>(path["panel/".Length..])).Message);
    }

    [Fact]
    public void Styles_build_on_each_other_and_the_element_has_the_last_word()
    {
        List<TemplateFault> faults = [];
        Templates.Styles = StyleSheet.Read("styles.xml", """
            <Styles>
              <Color name="gold" value="#ffcf4d" />
              <Style name="plain" words="plain" tint="gold/0.5" />
              <Style name="loud" base="plain" words="loud" steps="1 2" />
            </Styles>
            """, faults);
        Template template = Read("""<PanelPart style="loud" steps="3" />""", out List<TemplateFault> more);
        Assert.Empty(faults.Concat(more));
        PanelPart part = template.Root.Need<PanelPart>();
        // The style loud overrides the words of plain and keeps its half-transparent tint; the
        // element's steps replace 1 2 instead of joining them.
        Assert.Equal(("loud", 0.5f, 3f), (part.Words, part.Tint.A, Assert.Single(part.Steps)));
    }

    [Fact]
    public void Styles_that_build_on_each_other_in_a_circle_are_named_and_still_serve()
    {
        List<TemplateFault> faults = [];
        StyleSheet styles = StyleSheet.Read("styles.xml", """
            <Styles>
              <Style name="a" base="b" words="a" />
              <Style name="b" base="a" steps="1" />
            </Styles>
            """, faults);
        // The circle is reported once, at style a, and Get("b") must still come to an end, with
        // two entries.
        Assert.Equal(2, Assert.Single(faults).Line);
        Assert.Equal(2, styles.Get("b").Count());
    }
}
