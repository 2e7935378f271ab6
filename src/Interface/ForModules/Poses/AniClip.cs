/*
 * Holds a clip as a list of bone paths and a list of frames whose poses stand in the same order,
 * so index i means one bone throughout. Players step through it by frame count and index, while
 * MatchBone reorders paths and poses together to keep that pairing.
 */
using System.Runtime.CompilerServices;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Poses at thirty a second.</summary>
public sealed class AniClip : EngineObject, IPlayAni
{
    /// <summary>Paths below the player.</summary>
    public List<string> boneinfo { get; set; } = [];

    public List<Frame> frames { get; set; } = [];

    public bool loop { get; set; }

    /// <summary>Tells clips apart whose bones may differ.</summary>
    public int bonehash => RuntimeHelpers.GetHashCode(this);

    public bool aniLoop
    {
        get => loop;
        set => loop = value;
    }

    /// <summary>
    /// Valid frame numbers end at one less than this; an empty clip has none.
    /// </summary>
    public int aniFrameCount => frames.Count;

    public Frame GetFrame(int i) => frames[i];

    /// <summary>Brings the bones into the order of another clip.</summary>
    public void MatchBone(AniClip other)
    {
        foreach (string bone in other.boneinfo.Except(boneinfo)) Log.Warning("bone need add:" + bone);
        foreach (string bone in boneinfo.Except(other.boneinfo)) Log.Warning("bone need delete:" + bone);
        // For each bone of the other clip, its index here, or -1 if it is missing. With [a, b]
        // here and [b, c] there this gives [1, -1], so a frame keeps b's pose and gets null for c.
        int[] old = [.. other.boneinfo.Select(bone => boneinfo.LastIndexOf(bone))];
        foreach (Frame frame in frames)
        {
            PoseBoneMatrix?[] bones = [.. old.Select(i => i < 0 ? null : frame.bonesinfo[i])];
            // The new order is already in an array, so emptying the list loses nothing.
            frame.bonesinfo.Clear();
            frame.bonesinfo.AddRange(bones);
        }
        boneinfo = [.. other.boneinfo];
    }
}

public interface IPlayAni
{
    bool aniLoop { get; set; }

    int aniFrameCount { get; }

    Frame GetFrame(int i);
}
