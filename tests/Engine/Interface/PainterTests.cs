/*
 * Checks the batches that the interface painter hands to the drawing device: how many there are,
 * which vertices and pixels they carry, when textures are kept or freed and when meshes are built
 * again. A test builds a small tree with Box, calls Draw and reads the batches it gets or the
 * records of Device. It often changes the tree and draws again, so one state is compared with the
 * next. The last test calls the painter directly with recording off, to measure only the engine's
 * own allocations and calls.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public class PainterTests : InterfaceTest
{
    /// <summary>
    /// Each call makes a Texture of its own, so twenty pictures are twenty sources and only the
    /// painter can bring them into one batch.
    /// </summary>
    private static Sprite Picture(int width = 16, int height = 16, Insets border = default) =>
        new(new Texture(width, height, new byte[width * height * 4]), new Area(0, 0, width, height), border);

    [Fact]
    public void Pictures_of_many_files_plain_colours_and_letters_share_one_draw_call()
    {
        for (int i = 0; i < 20; i++) Box<Image>("picture", i * 20, 0, 16, 16).Sprite = Picture();
        Box<Image>("plain", 0, 100, 50, 50).Color = new Color(1, 0, 0, 0.5f);
        Box<Text>("label", 0, 200, 300, 40).text = "山谷 Valley";
        DrawnBatch batch = Assert.Single(Draw());
        // Twenty pictures, one plain box and eight letters, with four vertices each, make 116. The
        // space between the words gives no box.
        Assert.Equal((20 + 1 + 8) * 4, batch.Vertices.Length);

        Box<Image>("effect", 0, 300, 50, 50).Material = new Material("Glow");
        // It lies exactly over the effect, so joining it with the batch below would change what
        // covers what. Hence three batches and not two.
        Box<Image>("above", 0, 300, 50, 50);
        Assert.Equal([null, "Glow", null], Draw().Select(drawn => drawn.Material?.Shader));
    }

    [Fact]
    public void A_large_picture_that_nobody_sees_leaves_the_graphics_card_until_it_is_shown_again()
    {
        byte[] file = PngFile.Write(1024, 600, new byte[1024 * 600 * 4]);
        Image image = Box<Image>("backdrop", 0, 0, 1024, 600);
        // The pixels come from a function that can be called again, so the picture can return
        // after its texture was freed.
        image.Sprite = new Sprite(new Texture(1024, 600, () => file));
        int shown = Assert.Single(Draw()).Picture;
        // This call keeps the texture because the picture was just drawn. The same call after
        // forty hidden frames has to free it.
        Painter.Prepare(Scenes.Active);
        Assert.Contains(shown, Device.Textures);

        image.Node.Active = false;
        RunFrames(40);
        Painter.Prepare(Scenes.Active);
        Assert.DoesNotContain(shown, Device.Textures);
        image.Node.Active = true;
        // RecordingDevice never gives a handle twice, so a picture that returns has a new one and
        // "shown" is of no use here.
        Assert.Contains(Assert.Single(Draw()).Picture, Device.Textures);
    }

    [Fact]
    public void A_prepared_scene_keeps_its_pictures_when_what_has_covered_it_goes()
    {
        Image cover = Box<Image>("cover", 0, 0, 100, 100);
        cover.Sprite = Picture();
        int page = Assert.Single(Draw()).Picture;
        Box<Image>("sign", 0, 0, 40, 30).Sprite = Picture();
        Painter.Prepare(Scenes.Active);
        cover.Node.Active = false;
        int shown = Assert.Single(Draw()).Picture;
        // Preparing and hiding leave the old page alive; ForgetBefore frees it. The sign must
        // already be on another page by then, since its handle stays the same across that call.
        Assert.Contains(page, Device.Textures);
        Painter.ForgetBefore();
        Assert.Equal(shown, Assert.Single(Draw()).Picture);
        Assert.DoesNotContain(page, Device.Textures);

        int kept = Device.Textures.Count;
        // Preparing an unchanged scene ten times may add one texture at most, so pages do not pile
        // up.
        for (int given = 0; given < 10; given++) Painter.Prepare(Scenes.Active);
        Draw();
        Assert.InRange(Device.Textures.Count, 1, kept + 1);
    }

    [Fact]
    public void In_a_hurry_nobody_waits_until_a_picture_is_unpacked_and_one_that_grows_stays_in_sight()
    {
        byte[] file = PngFile.Write(40, 30, new byte[40 * 30 * 4]);
        using ManualResetEventSlim disk = new();
        Image sign = Box<Image>("sign", 0, 0, 20, 15);
        // Blocks until the event is set, so the test decides when the file arrives.
        sign.Sprite = new Sprite(new Texture(40, 30, () =>
        {
            disk.Wait();
            return file;
        }));
        Painter.IsInHurry = true;
        // The event is set only after this line, so a Draw that waited for the file would hang
        // here.
        Assert.Empty(Draw());
        disk.Set();
        Assert.True(SpinWait.SpinUntil(() => Draw() is [_], TimeSpan.FromSeconds(30)));

        disk.Reset();
        sign.Rect.SizeDelta = new Vector2(40, 30);
        // The larger size needs the file again, which is held back. Until it comes the old
        // version, 20 pixels of a page 2048 wide, has to stay visible.
        Assert.Equal(20f / 2048, Assert.Single(Draw()).ShareOfPage, 1e-6f);
        disk.Set();
        Assert.True(SpinWait.SpinUntil(() => Draw()[0].ShareOfPage > 39f / 2048, TimeSpan.FromSeconds(30)));
    }

    [Fact]
    public void A_picture_that_is_shown_much_smaller_is_mixed_from_all_of_its_pixels()
    {
        const int red = 5, all = 10;
        // The clear half is green: nobody may see that.
        byte[] pixels = [.. Enumerable.Range(0, all * all).SelectMany(i => i % all < red ? new byte[] { 255, 0, 0, 255 } : [0, 255, 0, 0])];
        // Ten columns shrink to five, two into each: two opaque ones, one from a red and a clear
        // column with alpha 128, and two clear ones. The repeated ends make seven.
        Image image = Box<Image>("figure", 0, 0, 5, 5);
        image.Sprite = new Sprite(new Texture(all, all, pixels));
        DrawnBatch batch = Assert.Single(Draw());
        Assert.Equal(5f / 2048, batch.ShareOfPage, 1e-6f);
        // One more pixel at each end repeats the last one.
        Assert.Equal([255, 255, 255, 128, 0, 0, 0], Device.LastPixels.Take(7 * 4).Where((_, i) => i % 4 == 3));
        // Bytes 12 to 15 are the fourth pixel, the half clear one. Its green is 0, so colours are
        // weighed by their alpha; a plain mean would let the hidden green through.
        Assert.Equal([255, 0, 0, 128], Device.LastPixels[12..16]);
    }

    [Fact]
    public void Masks_cut_pictures_and_their_parts_exactly()
    {
        Node mask = Box("mask", 100, 100, 50, 50);
        mask.Add<RectMask>();
        // On the screen it runs from 75 to 175, while the mask shows 100 to 150: 25 are lost at
        // each side.
        Image image = Box<Image>("image", -25, 10, 100, 20, mask);
        image.Sprite = Picture();
        DrawnBatch batch = Assert.Single(Draw());
        Assert.Equal(new Vector2(100, 110), batch.Min, _near);
        Assert.Equal(new Vector2(150, 130), batch.Max, _near);
        // A quarter of the picture is cut off at the left, another one at the right.
        Assert.Equal(8f / 2048, batch.ShareOfPage, 1e-6f);

        // Its left edge is now at 60 in a mask 50 wide, so not even an empty batch may come.
        mask.Need<Rect>("image").AnchoredPosition = new Vector2(60, 0);
        Assert.Empty(Draw());
    }

    [Fact]
    public void Alpha_multiplies_down_the_tree_and_invisible_trees_are_left_out()
    {
        Node outer = Box("outer", 0, 0, 100, 100), inner = Box("inner", 0, 0, 100, 100, outer);
        outer.Add<CanvasGroup>().Alpha = 0.5f;
        inner.Add<CanvasGroup>().Alpha = 0.5f;
        Box<Image>("image", 0, 0, 100, 100, inner).Color = new Color(1, 1, 1, 0.8f);
        // 0.5 * 0.5 * 0.8 is 0.2, or 51 of 255, in the top byte of the colour.
        Assert.Equal(0.2f * 255, Draw()[0].Vertices[0].Color >> 24, 1f);
        outer.Need<CanvasGroup>().Alpha = 0;
        Assert.Empty(Draw());
    }

    private sealed class Counting : Graphic
    {
        public int Built;

        protected override void Populate(MeshBuilder mesh)
        {
            Built++;
            mesh.AddQuad(Rect.LocalArea, default, Color);
        }
    }

    private sealed class Doubling : MeshEffect
    {
        public override void Modify(MeshBuilder mesh)
        {
            List<MeshVertex> triangles = [];
            mesh.GetTriangles(triangles);
            // The spread copies the list before it is extended. One quad has two triangles, so 6
            // corners become 12.
            triangles.AddRange([.. triangles]);
            mesh.SetTriangles(triangles);
        }
    }

    [Fact]
    public void A_mesh_is_built_again_only_after_a_change_also_one_that_was_undone()
    {
        Counting graphic = Box<Counting>("chart", 0, 0, 100, 50);
        Draw();
        graphic.Rect.AnchoredPosition = new Vector2(30, 0);
        Draw();
        Assert.Equal(1, graphic.Built);
        // The size is 100 again when it is drawn, yet the mesh is built once more: the change
        // itself counts, not a comparison of sizes.
        graphic.Rect.SetSize(Axis.Horizontal, 99);
        graphic.Rect.SetSize(Axis.Horizontal, 100);
        Draw();
        Assert.Equal(2, graphic.Built);
        graphic.Node.Add<Doubling>();
        Assert.Equal(12, Draw()[0].Vertices.Length);
        Assert.Equal(3, graphic.Built);
    }

    [Fact]
    public void Nine_slices_keep_their_corners_and_fills_show_their_share()
    {
        Image image = Box<Image>("image", 0, 0, 100, 60);
        image.Sprite = Picture(30, 30, new Insets(10, 10, 10, 10));
        image.Type = ImageType.Sliced;
        Assert.Equal([0, 10, 90, 100], Columns(Draw()[0]));
        Assert.Equal(36, Draw()[0].Vertices.Length);
        image.Rect.SetSize(Axis.Horizontal, 10);
        // Two borders of 10 do not fit into a width of 10, so both shrink to 5 and the middle
        // column vanishes.
        Assert.Equal([0, 5, 10], Columns(Draw()[0]));

        image.Rect.SetSize(Axis.Horizontal, 100);
        image.Type = ImageType.Filled;
        image.Fill = 0.25f;
        Assert.Equal(new Vector2(25, 60), Draw()[0].Max, _near);
        image.FillMethod = FillMethod.Vertical;
        Assert.Equal(new Vector2(100, 15), Draw()[0].Max, _near);
        image.FillMethod = FillMethod.Radial;
        // A quarter of the circle fills just the box between the centre and one corner.
        Assert.Equal(new Vector2(50, 30), Draw()[0].Min, _near);
        Assert.Equal(new Vector2(100, 60), Draw()[0].Max, _near);
        image.Fill = 0;
        Assert.Empty(Draw());

        static float[] Columns(DrawnBatch batch) =>
            [.. batch.Vertices.Select(vertex => MathF.Round(vertex.Position.X)).Distinct().Order()];
    }

    [Fact]
    public void Many_sprites_and_labels_under_masks_need_two_draw_calls_and_no_memory()
    {
        InterfaceBench.Build(Root);
        // Recording copies each batch, and those copies would count as allocations.
        Device.Keeps = false;
        for (int i = 0; i < 50; i++) Painter.DrawInterface(null);
        int before = Device.Calls;
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        Painter.DrawInterface(null);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - bytes);
        Assert.InRange(Device.Calls - before, 1, 2);

        // As when a list scrolls: things move, hide and get other words.
        Text[] labels = [.. Root.GetAll<Text>()];
        string[] words = [.. labels.Select((_, i) => $"谷山 {100 + i}")];
        // Each call overwrites the last, so only step 29 has to be free of allocations; earlier
        // ones may still fill caches.
        for (int i = 0; i < 30; i++) bytes = Scroll(i);
        Assert.Equal(0, bytes);

        long Scroll(int step)
        {
            long start = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < labels.Length; i++)
            {
                labels[i].text = words[(i + step) % words.Length];
                labels[i].Rect.AnchoredPosition += Vector2.One;
                labels[i].Node.Active = (i + step) % 3 != 0;
            }
            Painter.DrawInterface(null);
            return GC.GetAllocatedBytesForCurrentThread() - start;
        }
    }

    private static readonly IEqualityComparer<Vector2> _near = EqualityComparer<Vector2>.Create((a, b) => Vector2.Distance(a, b) < 0.01f);
}
