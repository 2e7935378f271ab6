using System.Numerics;
using System.Runtime.InteropServices;

namespace Valley.Engine;

/// <summary>
/// Plays the clips of the model beside it and moves the hang points along. A trigger starts the clip of its name at
/// once; a clip that the model lacks changes nothing.
/// </summary>
[Needs(typeof(ModelRenderer))]
public sealed class Animator : Behaviour
{
    private const string FirstClip = "idle";

    private static readonly List<Animator> _active = [];

    private readonly Dictionary<string, float> _numbers = [];
    private ModelRenderer? _renderer;
    private Node?[] _hangNodes = [];
    private Clip? _clip;
    private Pose _pose, _before;
    private float _time, _sinceSwitch;

    /// <summary>Turns the whole body about its feet, whatever it does.</summary>
    public Quaternion Bearing { get; set; } = Quaternion.Identity;

    /// <summary>Degrees by which the head looks further aside than the body.</summary>
    public float HeadTurn { get; set; }

    public void SetTrigger(string name)
    {
        if (Find(name) is not { } clip || (clip == _clip && clip.Loops)) return;
        _before = Unwound(_pose);
        (_clip, _time, _sinceSwitch) = (clip, 0, 0);
    }

    /// <summary>Takes a trigger back. It has been followed by then: nothing is left to do.</summary>
    public void ResetTrigger(string name) { }

    /// <summary>"MoveSpeed" paces the run, "AttackSpeed" the attack.</summary>
    public void SetFloat(string name, float value) => _numbers[name] = value;

    protected internal override void OnEnabled()
    {
        _active.Add(this);
        _clip = null;
        Advance(0);
    }

    protected internal override void OnDisabled() => _active.Remove(this);

    internal static void AdvanceAll()
    {
        foreach (Animator animator in CollectionsMarshal.AsSpan(_active)) animator.Advance(Clock.Delta);
    }

    private Clip? Find(string name)
    {
        _renderer ??= Get<ModelRenderer>();
        return _renderer?.Model?.Find(name);
    }

    private void Advance(float seconds)
    {
        if (_clip is null)
        {
            if (Find(FirstClip) is not { } first) return;
            (_clip, _time, _sinceSwitch) = (first, 0, first.BlendSeconds);
        }
        _time += seconds * (_clip.PacedBy.Length > 0 && _numbers.TryGetValue(_clip.PacedBy, out float pace) ? pace : 1);
        _sinceSwitch += seconds;
        _pose = _clip.At(_time);
        if (_sinceSwitch < _clip.BlendSeconds) _pose = Pose.Lerp(_before, _pose, _sinceSwitch / _clip.BlendSeconds);
        Pose shown = _pose;
        shown.Bends[(int)Bone.Head].Y += HeadTurn;
        _renderer!.Model!.Rig.Apply(shown, _renderer.Bones);
        if (!Bearing.IsIdentity)
        {
            Matrix4x4 turned = Matrix4x4.CreateFromQuaternion(Bearing);
            foreach (ref Matrix4x4 bone in _renderer.Bones) bone *= turned;
        }
        MoveHangPoints(_renderer.Model);
    }

    /// <summary>They keep their direction: a ring at the feet stays flat while its owner turns a somersault.</summary>
    private void MoveHangPoints(Model model)
    {
        if (_hangNodes.Length != model.HangPoints.Count)
            _hangNodes = [.. model.HangPoints.Select(point => Node.Find(point.Name))];
        for (int i = 0; i < _hangNodes.Length; i++)
            if (_hangNodes[i] is { } node)
                node.LocalPosition = Vector3.Transform(model.HangPoints[i].Place, _renderer!.Bones[(int)model.HangPoints[i].Bone]);
    }

    /// <summary>Somebody who has whirled around once stands as before: the way back must not whirl again.</summary>
    private static Pose Unwound(Pose pose)
    {
        for (int i = 0; i < Rig.BoneCount; i++)
        {
            Vector3 bend = pose.Bends[i];
            pose.Bends[i] = new Vector3(MathF.IEEERemainder(bend.X, 360), MathF.IEEERemainder(bend.Y, 360), MathF.IEEERemainder(bend.Z, 360));
        }
        return pose;
    }
}
