/*
 * Plays clips in fixed steps of a thirtieth of a second. Play only queues a clip; the next Tick
 * begins it or moves the current one on, shows the frame and then calls the listeners. The fade
 * works through the same queue, with its made clip put between two others. Between ticks, slowed
 * time blends the shown pose towards the following one without changing the frame number.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>
/// Sets the bones below it to the poses of a clip, thirty a second; when time runs slower the poses between them are
/// filled in.
/// </summary>
public sealed partial class AniPlayer : Behaviour
{
    public const string IDLE = "idle.FBAni", ATTACK1 = "attack1.FBAni", ATTACK2 = "attack2.FBAni", ATTACK3 = "attack3.FBAni";
    public const string DIE = "die.FBAni", VICTORY = "victory.FBAni", BEHURT = "behurt.FBAni";

    private const int FramesASecond = 30;
    private const float SecondsOfAFrame = 1f / FramesASecond;

    private readonly Dictionary<string, Node?> _transformCacheMap = [];
    private Node?[] _curBoneTrans = [];
    private AniClip? _lastClip;
    /// <summary>
    /// Waits for the next tick; a later request replaces it.
    /// </summary>
    private (AniClip Clip, int Start, int End)? _next;
    /// <summary>
    /// What the bones were last set to, which spares setting the same frame again.
    /// </summary>
    private (AniClip Clip, int Frame)? _shown;
    private string _defaultAnimationName = "";
    /// <summary>
    /// Both ends of the range belong to it. The -1 stands until a first frame is shown.
    /// </summary>
    private int _startFrame, _endFrame, _lastFrame = -1;
    private float _playedTimer;

    /// <summary>For all players.</summary>
    public static float ActSpeed { get; set; } = 1;

    public List<AniClip?> Clips { get; set; } = [];

    public bool IsPlaying { get; private set; } = true;

    public AniClip? CurClip => _lastClip;

    public int CurAniFrame => _lastFrame;

    /// <summary>
    /// Sets the shared clock too, so it affects whatever runs by that clock, not just players.
    /// </summary>
    public static void SetActSpeed(float timeScale) => ActSpeed = Clock.TimeScale = timeScale;

    public AniClip? GetClip(string name)
    {
        // A missing entry is only reported; the search goes on and skips it.
        if (Clips.Contains(null)) BDebug.LogError("[美术]:丢失动作:" + Name, LogType.UI);
        return Clips.Find(clip => clip?.Name == name);
    }

    /// <summary>From the next frame on.</summary>
    public void Play(string clip)
    {
        if (clip.Length == 0) return;
        if (GetClip(clip) is { } found) Queue(found, 0, found.aniFrameCount - 1);
        else BDebug.LogError("[美术]:No clip:" + clip, LogType.UI);
    }

    /// <summary>
    /// Both frames are included and aren't checked here, so they have to lie within the clip.
    /// </summary>
    public void Play(string clip, int start, int end)
    {
        if (clip.Length == 0) return;
        if (GetClip(clip) is { } found) Queue(found, start, end);
        else BDebug.LogError("No clip:" + clip, LogType.UI);
    }

    /// <summary>Follows each clip that isn't a loop.</summary>
    public void SetDefaultAnimation(string name) => _defaultAnimationName = name;

    public void StartAnimation() => IsPlaying = true;

    public void StopAnimation() => IsPlaying = false;

    protected override void OnUpdate()
    {
        if (!IsPlaying || Clock.TimeScale == 0) return;
        // Time left over is kept for the next update: after 0.07 seconds two ticks run and about
        // 0.003 remain.
        _playedTimer += Clock.Delta;
        // The weight is the part of a frame that has passed, so 1/60 of a second gives 0.5. From a
        // whole frame on, Tick takes over.
        if (Clock.TimeScale < 1 && _lastClip is not null && _playedTimer < SecondsOfAFrame) Blend(_playedTimer * FramesASecond);
        for (; _playedTimer >= SecondsOfAFrame; _playedTimer -= SecondsOfAFrame) Tick();
    }

    private void Queue(AniClip clip, int start, int end)
    {
        // A new request drops a running fade. The step to the fade's own clip therefore sets _next
        // directly instead of coming through here.
        EndFade();
        _next = (clip, start, end);
    }

    private void Tick()
    {
        if (_next is { } next) Begin(next.Clip, next.Start, next.End);
        else if (_lastClip is not null) GoOn(_lastClip);
    }

    private void Begin(AniClip clip, int start, int end)
    {
        // Cleared before the listeners run, so that a clip they ask for stays queued.
        _next = null;
        // Tells the end of a clip that is cut short; one that reached its last frame was told in
        // GoOn.
        if (_lastClip is not null && _lastFrame < _endFrame) Raise(_lastClip, AnimationState.OnPlayEnd);
        (_lastClip, _startFrame, _endFrame) = (clip, start, end);
        Show(clip, start);
        Raise(clip, AnimationState.OnUpdate);
    }

    private void GoOn(AniClip clip)
    {
        int frame = _lastFrame + 1;
        if (frame > _endFrame)
        {
            // With a range of 0 to 9, frame 10 becomes 0 in a loop and 9 otherwise.
            frame = clip.loop ? _startFrame : _endFrame;
            // The default must not replace a clip already asked for, nor break off a fade, which
            // Queue would do.
            if (!clip.loop && _fade is null && _next is null) Play(_defaultAnimationName);
        }
        Show(clip, frame);
        Raise(clip, AnimationState.OnUpdate);
        if (_lastFrame != _endFrame) return;
        Raise(clip, AnimationState.OnPlayEnd);
        GoOnWithFade(clip);
    }

    private void Show(AniClip clip, int frame)
    {
        _lastFrame = frame;
        if (_shown == (clip, frame)) return;
        // Nodes are looked up again only when the clip changes; their order is that of its paths,
        // and so of its poses.
        if (_shown?.Clip != clip) _curBoneTrans = [.. clip.boneinfo.Select(FindBone)];
        _shown = (clip, frame);
        List<PoseBoneMatrix?> bones = clip.GetFrame(frame).bonesinfo;
        for (int i = 0; i < _curBoneTrans.Length; i++)
            if (_curBoneTrans[i] is { } node) bones[i]?.UpdateTran(node, onlyChanges: false);
    }

    private void Blend(float weight)
    {
        // At the end of the range a loop blends towards its start, while another clip blends with
        // its own last frame and so stands still.
        int next = _lastFrame < _endFrame ? _lastFrame + 1 : _lastClip!.loop ? _startFrame : _endFrame;
        List<PoseBoneMatrix?> from = _lastClip!.GetFrame(_lastFrame).bonesinfo, to = _lastClip.GetFrame(next).bonesinfo;
        for (int i = 0; i < _curBoneTrans.Length && i < to.Count; i++)
            if (_curBoneTrans[i] is { } node && to[i] is { } bone) from[i]?.UpdateTranLerp(node, bone, weight);
    }

    /// <summary>Also remembers what isn't there.</summary>
    private Node? FindBone(string path)
    {
        if (!_transformCacheMap.TryGetValue(path, out Node? bone)) _transformCacheMap[path] = bone = Node.Find(path);
        return bone;
    }
}
