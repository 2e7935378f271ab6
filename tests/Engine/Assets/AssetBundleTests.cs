/*
 * Loads assets through BResources from small bundles that BundleFixture writes to a temporary
 * folder. A test adds its entries, calls Open, which writes the manifest and starts the loader,
 * and then loads by path without an extension. Loads in the background move on with RunFrames, so
 * their callbacks are checked after some frames. Tests that ask for something unknown end with
 * TakeErrors, because an error left in the log fails the test in Dispose.
 */
using Valley.Engine;

namespace Valley.Tests.Engine;

public sealed class AssetBundleTests : EngineTest
{
    private readonly BundleFixture _art = new();

    public AssetBundleTests() => Background.IsStepped = true;

    /// <summary>
    /// The bundles are released before the base class drops the loader and checks the log.
    /// IsStepped is static and must be put back before that check, which may throw.
    /// </summary>
    public override void Dispose()
    {
        _art.Dispose();
        Background.IsStepped = false;
        base.Dispose();
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(64, true)]
    public void Plain_and_prefixed_bundles_and_plain_and_enciphered_manifests_are_read(int prefix, bool enciphered)
    {
        _art.Add("Maps/a.txt", "h1", "valley", prefix: prefix).Open(enciphered);
        Assert.Equal("valley", BResources.Load<TextAsset>("Maps/a")!.Text);
        Assert.Null(BResources.Load<TextAsset>(""));
        Assert.Null(BResources.Load<TextAsset>("Maps/none"));
        TakeErrors();
    }

    [Fact]
    public void Every_load_of_an_open_bundle_is_a_use_and_the_last_release_closes_it()
    {
        // Loading b also counts as a use of the bundle it depends on, so a stands at 2. Releasing
        // a leaves 1, and releasing b takes both to 0.
        AssetBundleMgr art = _art.Add("a.txt", "a", "a").Add("b.txt", "b", "b", depend: "a").Open();
        TextAsset first = BResources.Load<TextAsset>("a")!;
        BResources.Load<TextAsset>("b");
        Assert.Equal((2, 1), (art.assetbundleMap["a"].counter, art.assetbundleMap["b"].counter));
        BResources.UnloadAsset<TextAsset>("a", false);
        Assert.False(first.IsDestroyed);
        BResources.UnloadAsset<TextAsset>("b", false);
        Assert.Empty(art.assetbundleMap);
        Assert.True(first.IsDestroyed);
    }

    [Fact]
    public void Sprites_come_out_of_the_atlas_they_are_packed_in()
    {
        _art.AddAtlas("pack", ("UI/sword", "s1"), ("UI/shield", "s2"));
        _art.Open();
        // Sprite number i is a picture i + 1 pixels wide and 1 high, at 4 bytes a pixel. The
        // shield is number 1 and so has 8 bytes, which tells it from the sword.
        Assert.Equal(2 * 4, BResources.Load<Sprite>("UI/shield")!.Texture.Pixels!.Length);
        Assert.Equal(1 * 4, BResources.Load<Sprite>("UI/sword")!.Texture.Pixels!.Length);
    }

    [Fact]
    public void Loads_behind_the_picture_end_in_order_and_unknown_ones_call_back_once_with_nothing()
    {
        _art.Add("a.txt", "a", "a", depend: ["c", "d"]).Add("b.txt", "b", "b").Add("c.txt", "c", "c").Add("d.txt", "d", "d").Open();
        List<string> ends = [];
        int first = BResources.AsyncLoad<TextAsset>("a", it => ends.Add(it!.Text));
        int second = BResources.AsyncLoad<TextAsset>("b", it => ends.Add(it!.Text));
        int third = BResources.AsyncLoad<TextAsset>("c", _ => Assert.Fail("was cancelled"));
        int unknown = BResources.AsyncLoad<TextAsset>("none", it => ends.Add(it is null ? "nothing" : "?"));
        // The cancelled c is also a dependency of a, which must still finish.
        BResources.LoadCancel(third);
        Assert.Empty(ends);
        RunFrames(20);
        Assert.Equal(["nothing", "a", "b"], ends);
        Assert.Equal((first + 1, first + 2, -1), (second, third, unknown));
        TakeErrors();
    }

    [Fact]
    public void A_batch_reports_its_progress_and_ends_even_when_it_knows_none_of_its_paths()
    {
        _art.Add("a.txt", "a", "a").Add("b.txt", "b", "b").Open();
        List<(int, int)> progress = [];
        Dictionary<string, TextAsset?>? found = null, none = null;
        BResources.AsyncLoadAll<TextAsset>(["a", "x", "b", "a"], all => found = all, (done, all) => progress.Add((done, all)));
        BResources.AsyncLoadAll<TextAsset>(["x", "y"], all => none = all);
        RunFrames(20);
        // The unknown x is left out and the second a is not counted again, so the four paths make
        // a total of 2.
        Assert.Equal([(1, 2), (2, 2)], progress);
        Assert.Equal(["a", "b"], found!.Values.Select(it => it!.Text));
        Assert.Empty(none!);
        TakeErrors();
    }

    [Fact]
    public void Names_that_lead_out_of_the_art_folder_are_refused()
    {
        _art.Add("a.txt", "a", "a");
        // As a package is given, this adds a manifest entry without packing a file; the path out
        // of the folder is in its hash.
        _art.Add("b.txt", "../secret", "", package: "a").Open();
        Assert.Null(BResources.Load<TextAsset>("b"));
        TakeErrors();
    }
}
