/*
 * Plays clips on a small model and sends it through its file format. Waver builds a triangle,
 * three clips and a hang point on the right arm; Build puts them on a node, triggers choose a
 * clip, RunFrames moves time, and the tests read the pose from where the hang point stands. With
 * all pivots at zero the arm turns about the origin.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Tests.Engine;

public sealed class ModelTests : EngineTest
{
    private static readonly Vector3 _hand = new(0.5f, 1, 0);

    /// <summary>A triangle with a hand that "wave" lifts by a quarter turn and "run" lets swing.</summary>
    private static Model Waver()
    {
        Vector3[] pivots = new Vector3[Rig.BoneCount];
        Mesh mesh = new([new(Vector3.Zero, 0, 0), new(Vector3.UnitX, 1, 4), new(Vector3.UnitY, 2, 8)], [0, 1, 2]);
        // Key times are shares of a clip's length, so wave is fully bent after 0.5 s. MoveSpeed
        // names the float that paces run.
        return new Model(mesh, new Rig(pivots), [new HangPoint("BonePoint1", Bone.RightArm, _hand)],
        [
            new Clip("idle", 1, true, "", [new PoseKey(0, default)]),
            new Clip("wave", 0.5f, false, "", [new PoseKey(0, default), new PoseKey(1, Bent(90))]),
            new Clip("run", 1, true, "MoveSpeed", [new PoseKey(0, default), new PoseKey(0.5f, Bent(180))]),
        ]);
    }

    private static Pose Bent(float degrees)
    {
        Pose pose = default;
        pose.Bends[(int)Bone.RightArm] = new Vector3(0, 0, degrees);
        return pose;
    }

    [Fact]
    public void A_hang_point_follows_its_bone_and_the_last_pose_is_held()
    {
        Node node = new("waver");
        Waver().Build(node);
        node.Need<Animator>().SetTrigger("wave");
        RunFrames(20);
        Vector3 place = node.Need("BonePoint1").LocalPosition;
        // A quarter turn takes (0.5, 1) to (-1, 0.5). The clip doesn't loop, so this pose stays
        // after its end.
        Assert.True(Vector3.Distance(new Vector3(-1, 0.5f, 0), place) < 1e-4f, $"The hand is at {place}");
    }

    [Fact]
    public void The_run_is_paced_and_an_unknown_trigger_changes_nothing()
    {
        Node node = new("waver");
        Waver().Build(node);
        Animator animator = node.Need<Animator>();
        animator.SetFloat("MoveSpeed", 2);
        animator.SetTrigger("run");
        // Sent after run, so the pose below shows that the unknown name didn't stop it.
        animator.SetTrigger("fly");
        RunFrames(5);
        // A quarter of a second at double speed is half a turn of the arm.
        Assert.True(Vector3.Distance(new Vector3(-0.5f, -1, 0), node.Need("BonePoint1").LocalPosition) < 1e-3f);
    }

    [Fact]
    public void A_model_comes_back_from_its_file_and_a_torn_file_is_refused()
    {
        Model model = Waver();
        MemoryStream file = new();
        ModelFile.Write(file, model);
        // Reading starts at the stream's position, which writing left at the end.
        file.Position = 0;
        Model read = ModelFile.ReadModel(file);
        // As in files of earlier versions, the face doesn't tell how it lies.
        WorldVertex[] face = model.Mesh.Vertices;
        uint lying = WorldVertex.Lying(face[0].Position, face[1].Position, face[2].Position);
        // The third corner differs: reading adds the lying bits to its Tag.
        Assert.Equal([face[0], face[1], face[2] with { Tag = face[2].Tag | lying }], read.Mesh.Vertices);
        Assert.Equal(model.Mesh.Indices, read.Mesh.Indices);
        Assert.Equal(model.HangPoints, read.HangPoints);
        Assert.Equal(["idle", "wave", "run"], read.Clips.Select(clip => clip.Name));
        Assert.Equal(model.Clips[1].At(0.3f).Bends[4], read.Clips[1].At(0.3f).Bends[4]);

        byte[] torn = file.ToArray()[..^7];
        Assert.Throws<InvalidDataException>(() => ModelFile.ReadModel(new MemoryStream(torn)));
        // Bytes of 0xff give senseless numbers, which must be refused with the same exception as a
        // cut file.
        Assert.Throws<InvalidDataException>(() => ModelFile.ReadModel(new MemoryStream([.. Enumerable.Repeat((byte)0xff, 4000)])));
    }
}
