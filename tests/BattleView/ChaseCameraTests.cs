/*
 * Checks where the camera's rig and its drag node stand while it follows, opens a battle, is
 * dragged or frames a duel. The constructor builds the tree of rig, drag node and camera and calls
 * Init; each test then sets a follower and runs frames of a given length. A DuelView in Duel adds
 * the size of the picture and a rival to what the rig follows.
 */
using System.Numerics;
using Valley.BattleView;
using Valley.Engine;
using Valley.Tests.Engine;

namespace Valley.Tests.BattleView;

public sealed class ChaseCameraTests : EngineTest
{
    private readonly Node _rig, _target, _drag;
    private readonly ChaseCamera _camera;

    public ChaseCameraTests()
    {
        // The rig is scaled to a thousandth, so places set locally on the nodes below it shrink by
        // that factor. The tests compare Position and not the local one.
        _rig = new Node("ChaseCamera") { LocalScale = new Vector3(0.001f) };
        _target = new Node("hero");
        _drag = new Node("DragParent", _rig);
        new Node("SceneCamera", _drag).Add<Camera>();
        _camera = _rig.Add<ChaseCamera>();
        _camera.Init();
    }

    [Fact]
    public void The_way_to_a_target_takes_the_time_asked_for_in_even_steps()
    {
        _target.Position = new Vector3(10, 0, 0);
        _camera.SetFollower(_target, 1);
        RunFrames(5, 0.1f);
        Assert.Equal(5, _rig.Position.X, 0.001);
        // Six frames and not five, which leaves one to spare for the rounding of 0.1f. After the
        // arrival the rig follows without delay, so a jump of the target is made up in one frame.
        RunFrames(6, 0.1f);
        Assert.Equal(_target.Position, _rig.Position);
        _target.Position = new Vector3(20, 0, 3);
        RunFrames(1);
        Assert.Equal(_target.Position, _rig.Position);
    }

    [Fact]
    public void The_opening_starts_in_the_middle_and_can_be_cut_short()
    {
        _target.Position = new Vector3(0, 0, -50);
        _camera.SetFollower(_target, 0);
        _camera.StartRoam();
        // 2.5 seconds bring the rig halfway from the origin to -50. StopRoam drops the rest, and
        // the next frame is already at the target.
        RunFrames(25, 0.1f);
        Assert.Equal(-25, _rig.Position.Z, 0.01);
        _camera.StopRoam();
        RunFrames(1);
        Assert.Equal(_target.Position, _rig.Position);
    }

    [Fact]
    public void A_full_push_of_the_stick_moves_the_view_five_metres_until_it_is_let_go()
    {
        _camera.SetFollower(_target, 0);
        _camera.OnDragStart();
        // The push equals the radius of 140, so it counts in full, and the stick's y becomes z in
        // the field. Letting go works at once, without a frame.
        _camera.DragOffset(new Vector2(0, 140), 140);
        RunFrames(3);
        Assert.Equal(5, _drag.Position.Z, 0.001);
        _camera.OnDragEnd();
        Assert.Equal(_target.Position, _drag.Position);
    }

    [Fact]
    public void Before_a_fight_one_sees_the_whole_field_and_then_the_hero_wherever_he_has_gone()
    {
        Camera eye = _camera.mainCamera!;
        float near = eye.OrthographicSize;
        // Overview is half a width: divided by the aspect it gives the expected size of 10 × near.
        DuelView duel = _camera.Duel = new DuelView(near) { ClosestView = near, Overview = 10 * near * Screen.Aspect };
        _target.Position = new Vector3(-20, 0, 0);
        _camera.SetFollower(_target, 0);
        _camera.StartRoam();
        RunFrames(1);
        // With a duel set, the end of the opening does not lead to the hero. The rig stays in the
        // middle until LookOver(false).
        _camera.StopRoam();
        RunFrames(30, 0.1f);
        Assert.Equal(Vector3.Zero, _rig.Position);
        Assert.Equal(10 * near, eye.OrthographicSize, 0.01);
        // The hero moves during the overview, so the camera has to aim at his new place and not at
        // the one it knew before.
        _target.Position = new Vector3(-16, 0, 1);
        duel.LookOver(false);
        RunFrames(15, 0.1f);
        Assert.Equal((_target.Position.X, near), (_rig.Position.X, eye.OrthographicSize));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(8)]
    [InlineData(30)]
    public void The_closer_a_rival_the_larger_both_are_seen(float away)
    {
        const float near = 5, far = 8;
        DuelView duel = _camera.Duel = new DuelView(far) { ClosestView = near };
        _camera.SetFollower(_target, 0);
        Node rival = new("rival") { Position = new Vector3(away, 0, 0) };
        duel.Rival = rival;
        RunFrames(60, 0.1f);
        Camera eye = _camera.mainCamera!;
        // Half the distance plus a margin of 5 is half the width needed, and the aspect turns it
        // into a size. For 8 this is 9 / Aspect; 2 and 30 end at the bounds near and far.
        Assert.Equal(away switch { 2 => near, 30 => far, _ => (away / 2 + 5) / Screen.Aspect }, eye.OrthographicSize, 0.01);
        // The rig stands midway between the two, but at most 5.5 from the hero: 1, 4 and 5.5 for
        // the three distances.
        Assert.Equal(MathF.Min(away / 2, 5.5f), _rig.Position.X, 0.01);
        duel.Rival = null;
        RunFrames(60, 0.1f);
        Assert.Equal((far, _target.Position.X), (MathF.Round(eye.OrthographicSize, 2), MathF.Round(_rig.Position.X, 2)));
    }

    [Fact]
    public void Whoever_walks_further_out_than_the_camera_is_seen_beside_his_rival()
    {
        DuelView duel = _camera.Duel = new DuelView(8) { ClosestView = 5.6f, Reach = 12.5f };
        _target.Position = new Vector3(18, 0, 0);
        _camera.SetFollower(_target, 0);
        duel.Rival = new Node("rival") { Position = new Vector3(4, 0, 0) };
        RunFrames(60, 0.1f);
        // The size is half the height, so size times aspect leads from the middle to the right
        // edge. The hero at 18 has to be at least 3 inside it.
        float edge = _rig.Position.X + _camera.mainCamera!.OrthographicSize * Screen.Aspect;
        Assert.InRange(_target.Position.X, 12.5f, edge - 3);
    }
}
