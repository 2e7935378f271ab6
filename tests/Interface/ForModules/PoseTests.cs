/*
 * Checks a player that moves bones by clips of single frames, along with the format in which such
 * clips are stored. The model has one bone, and MakeClip gives it another X in each frame, so its
 * place tells which frame of which clip is shown. ShowFrames lets the time of one picture pass,
 * reads that place and repeats, which turns playing into a string to compare. The tests of the
 * format write to streams in memory and need no player.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

public sealed class PoseTests : EngineTest
{
    /// <summary>
    /// Seconds per step; with it, each step moves a clip on by exactly one frame.
    /// </summary>
    private const float Picture = 1 / 30f;

    private readonly Node _bone;
    private readonly AniPlayer _player;

    public PoseTests()
    {
        Node model = new("model");
        _bone = new Node("arm", model);
        _player = model.Add<AniPlayer>();
        // The bone is at 0 to 3 in "wave" and at 100 to 103 in "bow". Both clips also name a bone
        // that the model lacks, which must not disturb the playing.
        _player.Clips = [MakeClip("wave", 0), MakeClip("bow", 100)];
    }

    /// <summary>
    /// Without a loop the last frame, 3, stays; with one, frame 0 follows it directly.
    /// </summary>
    [Theory]
    [InlineData(false, "0 1 2 3 3 3")]
    [InlineData(true, "0 1 2 3 0 1")]
    public void A_clip_plays_frame_by_frame_and_then_again_if_it_is_a_loop(bool isLoop, string shown)
    {
        _player.Clips[0]!.loop = isLoop;
        _player.Play("wave");
        Assert.Equal(shown, ShowFrames(6));
    }

    /// <summary>From frame 1 of the one, two frames between, to frame 1 of the other.</summary>
    [Fact]
    public void A_fade_leads_from_one_clip_into_the_other_and_leaves_nothing_behind()
    {
        _player.Play("wave", "bow", exitFrame: 1, offset: 1, duration: 2);
        // After frames 0 and 1 of "wave" come the two between, 2 and 102, and then "bow" goes on
        // from its frame 1 at 101.
        Assert.Equal("0 1 2 102 101 102 103", ShowFrames(7));
        // Whatever the fade needs for itself must not stay among the clips of the player.
        Assert.Equal(2, _player.Clips.Count);
    }

    /// <summary>
    /// The clips have the frames 0 to 3. A fade over one frame is refused although there is room
    /// for it; leaving at 3 has no two frames left in "wave", and entering at 3 has none in "bow".
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(3, 0, 2)]
    [InlineData(0, 3, 2)]
    public void A_fade_without_frames_for_it_is_refused(int exitFrame, int offset, int duration)
    {
        _player.Play("wave", "bow", exitFrame, offset, duration);
        RunFrames(1, Picture);
        // A refused fade starts nothing at all, not even the first clip.
        Assert.Null(_player.CurClip);
        Assert.Equal(2, _player.Clips.Count);
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// Two bytes always lead. Without a last pose 40 more follow, whatever the tag; with one, a
    /// rotation adds 16 and an unchanged bone adds nothing.
    /// </summary>
    [Theory]
    [InlineData(changetag.Rotate, false, 2, 7, 42)]
    [InlineData(changetag.Rotate, true, 2, 2, 18)]
    [InlineData(changetag.NoChange, true, 0, 0, 2)]
    public void A_bone_is_written_with_what_has_changed(changetag tag, bool hasLast, int first, int second, int length)
    {
        using MemoryStream stream = new();
        new PoseBoneMatrix { tag = tag }.Save(stream, hasLast ? new PoseBoneMatrix() : null);
        Assert.Equal(length, stream.Length);
        Assert.Equal([(byte)first, (byte)second], stream.ToArray()[..2]);
    }

    [Fact]
    public void A_clip_comes_back_from_its_file_and_a_torn_file_is_none()
    {
        AniClip clip = MakeClip("wave", 5);
        // Each frame is compared with the one before, so the loop starts at 1. This has to happen
        // before Write, which goes by the tags.
        for (int i = 1; i < 4; i++) clip.frames[i].bonesinfo[0]!.Tag(clip.frames[i - 1].bonesinfo[0]);
        using MemoryStream file = new();
        AniClipFile.Write(file, clip);
        AniClip read = AniClipFile.Read(new AssetData("Hero/wave.FBAni", file.ToArray(), null))!;
        // The name comes from the end of the asset's path, with its extension, and not from the
        // clip that was written.
        Assert.Equal(("wave.FBAni", 4), (read.Name, read.aniFrameCount));
        Assert.Equal(clip.boneinfo, read.boneinfo);
        Assert.Equal([5, 6, 7, 8], read.frames.Select(frame => frame.bonesinfo[0]!.t.X));
        // The scale is the same in all frames; it must still be complete in the last one after
        // reading.
        Assert.Equal(Vector3.One, read.frames[3].bonesinfo[0]!.s);
        // One missing byte at the end is enough to get null for the whole clip.
        Assert.Null(AniClipFile.Read(new AssetData("torn", file.ToArray()[..^1], null)));
    }

    /// <summary>Four frames; the place of the bone tells which one is shown.</summary>
    private static AniClip MakeClip(string name, int from) => new()
    {
        Name = name,
        boneinfo = ["arm", "a bone that this model doesn't have"],
        frames = [.. Enumerable.Range(from, 4).Select(i => new Frame { bonesinfo = [MakeBone(i), MakeBone(i)] })],
    };

    private static PoseBoneMatrix MakeBone(int x) => new() { t = new Vector3(x, 0, 0), s = Vector3.One };

    private string ShowFrames(int count)
    {
        List<float> places = [];
        for (int i = 0; i < count; i++)
        {
            RunFrames(1, Picture);
            // Read after the frame has run, so the first entry is already the first frame of the
            // clip.
            places.Add(_bone.LocalPosition.X);
        }
        return string.Join(' ', places);
    }
}
