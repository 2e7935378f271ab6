/*
 * Checks controls that act on nodes in the world: a carousel, a model turned by mouse and a clip
 * that is repeated with pauses. The constructor puts up the camera that the carousel looks
 * through, and Hero loads the model for the other two tests. Pointer places are in pixels of the
 * screen, whose middle is (960, 540).
 */
using System.Numerics;
using Valley.Engine;
using Valley.Interface;

namespace Valley.Tests.Interface;

/// <summary>Controls that stand in the world, before a camera.</summary>
public sealed class WorldTests : PageTest
{
    /// <summary>
    /// The carousel gets this as its sourceCamera.
    /// </summary>
    private readonly Camera _camera;

    public WorldTests()
    {
        _camera = new Node("UICamera") { Position = new Vector3(0, 0, -93.53f) }.Add<Camera>();
        RunFrames(1);
    }

    [Fact]
    public void A_carousel_is_dragged_through_its_camera_by_cells_of_the_interface_only()
    {
        Node node = Box("carousel", 960, 540, 0, 0);
        EnhanceScrollView carousel = node.Add<EnhanceScrollView>();
        (carousel.Content, carousel.sourceCamera, carousel.pass, carousel.cellWidth, carousel.yFixedPositionValue) = (node, _camera, true, 200, 0);
        // It rises by 3 over a length of 3, which fits the slopes of 1: a straight line, so equal
        // steps between cells stay equal.
        carousel.positionCurve = new Curve(new CurveKey(-1, -1.5f, 1, 1), new CurveKey(2, 1.5f, 1, 1));
        carousel.InitData(5, "Samples/Gallery/Skin");
        // The cells can take a drag only with this component, but their layer isn't the one of the
        // interface yet.
        foreach (EnhanceItem item in carousel.listEnhanceItems) item.Node.Add<DragEnhanceView>();
        carousel.Reset();
        Drag(node, new Vector2(-200, 0));
        RunFrames(6);
        // The first drag has no effect, since no cell was in the interface layer. The same drag
        // moves the carousel on by one once the layer is set.
        Assert.Equal(0, carousel.curCenterItem!.CurveOffSetIndex);
        foreach (EnhanceItem item in carousel.listEnhanceItems) item.Node.Layer = EnhanceDragController.InterfaceLayer;
        Drag(node, new Vector2(-200, 0));
        RunFrames(6);
        Assert.Equal(1, carousel.curCenterItem.CurveOffSetIndex);
    }

    [Fact]
    public void The_mouse_turns_a_model_that_it_holds()
    {
        Node model = Hero();
        ModelDrage drag = model.Add<ModelDrage>();
        Press(960, 540);
        Move(1060, 540);
        Release(1060, 540);
        // Angles are kept between 0 and 360, so 330 is a turn of 30 degrees backwards.
        Assert.Equal(330, model.Euler.Y, 0.1f);
        (drag.rotationSpeed, model.Rotation) = (1, Quaternion.Identity);
        // This press is beside the model, so the same movement must leave the rotation just reset
        // as it is.
        Press(100, 100);
        Move(200, 100);
        Release(200, 100);
        Assert.Equal(0, model.Euler.Y, 0.1f);
    }

    [Fact]
    public void A_clip_is_played_again_after_each_pause_until_its_animator_stops()
    {
        Node model = Hero();
        model.Need<Animator>().Enabled = false;
        ClipPlayer player = model.Add<ClipPlayer>();
        VqAnimAnimator animator = model.Add<VqAnimAnimator>();
        (animator.targetAnimation, animator.animationName, animator.curve) = (player, "attack", new Curve(new CurveKey(0, 2)));
        (animator.animation_intervalTime, animator.AnimationLength) = (0.3f, 100);
        animator.Play();
        int starts = 0;
        bool wasPlaying = false;
        for (int i = 0; i < 100; i++)
        {
            RunFrames(1);
            // Only the change from resting to playing counts as a start, so a clip that goes on
            // over many frames is counted once.
            if (player.IsPlaying && !wasPlaying) starts++;
            wasPlaying = player.IsPlaying;
        }
        Assert.True(starts > 3, $"{starts}");
        animator.Stop();
        // The clip must have ended within these frames, and after Stop no pause may lead to
        // another start.
        RunFrames(20);
        Assert.False(player.IsPlaying);
    }

    /// <summary>The node that shows the model, in the middle of the picture.</summary>
    private static Node Hero()
    {
        // The root carries the scale, but the node returned is the one of the first renderer below
        // it. Components that the tests add and angles that they read belong to that inner node.
        Node hero = BResources.Load<Template>("HighModel/Hero/hero01_model01_h")!.Copy();
        hero.LocalScale = new Vector3(20);
        return hero.GetAll<ModelRenderer>()[0].Node;
    }
}
