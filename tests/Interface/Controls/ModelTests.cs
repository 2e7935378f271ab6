/*
 * Checks a preview that shows models in a RawImage and turns them by pointer. NewPreview makes one
 * with dragging and clicking switched on, and the tests then drag it, tap it or hand it other
 * models through UpdateModel. The nodes in modelList stand in the order of the infos given.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Interface;

namespace Valley.Tests.Interface;

public sealed class ModelTests : PageTest
{
    private static readonly ModelInfo _hero = new("HighModel/Hero/hero01_model01_h", new Vector3(0, -1.4f, 3.7f), new Vector3(0, 180, 0));

    [Fact]
    public void A_drag_turns_the_model_and_a_click_is_no_drag()
    {
        RenderTextureModel preview = NewPreview();
        int clicks = 0;
        preview.button!.onClick.AddListener(() => clicks++);
        Node picture = preview.Parent!.Need("RawImage");
        Drag(picture, new Vector2(-60, 0));
        // The model starts at 180 degrees, and 60 units to the left add 30, half a degree per
        // unit. The drag must not count as a click as well.
        Assert.Equal((210, 0), ((int)MathF.Round(preview.modelList[0]!.Euler.Y), clicks));
        Tap(picture);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Only_what_differs_is_loaded_and_a_missing_model_leaves_its_place_empty()
    {
        RenderTextureModel preview = NewPreview();
        Node first = preview.modelList[0]!;
        // The copy equals the info already shown, so its node is kept. The second path can't be
        // loaded and leaves null at its index, with one error that names it.
        preview.UpdateModel([_hero with { }, _hero with { path = "HighModel/Nobody" }]);
        Assert.Equal([first, null], preview.modelList);
        Assert.Contains("Nobody", Assert.Single(TakeErrors()));
        // A changed scale makes the info differ, so the old node is destroyed and a new one takes
        // its place.
        preview.UpdateModel(_hero with { scale = 2 });
        Assert.True(first.IsDestroyed);
        Assert.Equal(20, Assert.Single(preview.modelList)!.LossyScale.X, 0.001f);
        preview.Clear();
        Assert.Empty(Scenes.GetAll<Camera>(includeInactive: true));
    }

    private RenderTextureModel NewPreview() =>
        new(Box("model", 400, 200, 600, 600), new RenderTextureModel.RenderInfo(isDrag: true, isOnclick: true, width: 600, height: 600), _hero);
}
