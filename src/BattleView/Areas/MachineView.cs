using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using static Valley.BattleView.ViewVectors;

namespace Valley.BattleView;

/// <summary>
/// The capture point: the lights of the side that pushes come on one after another, and who has taken the point gives it
/// his colour.
/// </summary>
internal sealed class MachineView
{
    private const int Middle = 500;
    private const float CaptureTime = 10;

    /// <summary>Metres. The model is as large as the ground on which the point is taken, or one would stand on it and not count.</summary>
    private const float PlateRadius = 4;

    /// <summary>Metres, of what stands up on it.</summary>
    private const float Radius = 1.2f;

    /// <summary>Metres. Whoever stands nearer fights where its pillar would hide him.</summary>
    private const float FightRadius = 3.2f;

    /// <summary>Of the lid when it is open: it lies below the foot of the machine then.</summary>
    private const float OpenSize = 0.45f;

    private const float OpenTurn = 140, LidSeconds = 0.9f;

    private readonly AreaMachine _area;
    private readonly Node _model;
    private readonly Animator? _animator;
    private readonly Node? _lid;
    private readonly Node _ring;
    private float _open;
    private readonly Node? _capturedEffect, _ownProgressEffect, _otherProgressEffect;

    public MachineView(AreaMachine area, Node model)
    {
        (_area, _model) = (area, model);
        model.LocalScale = new Vector3(area.MachineRadius * Thousandth / PlateRadius);
        // With a plaza around it the plate belongs to the floor, and only what is high goes.
        SeeThrough high = ((model.Find("plaza") is null ? null : model.Find("pillar")) ?? model).GetOrAdd<SeeThrough>();
        (high.Radius, high.FightRadius) = (Radius, FightRadius);
        _animator = model.GetAll<Animator>(includeInactive: true).FirstOrDefault();
        _lid = model.Find("lid");
        _capturedEffect = model.Find("zhuchengzhongjian_001");
        _ownProgressEffect = FindLights("fuwen_blue");
        _otherProgressEffect = FindLights("fuwen_red");
        _ring = new Node("ring", model);
        _ring.Add<CaptureRing>().Radius = PlateRadius;
        ShowRing();
        Release();
        TurnLid(area.IsEnable ? 1 : 0);
        area.SignalSet.OnChangeAreaEnableSignal.AddListener(OnOpen);
        area.SignalSet.OnUpdateCaptureProgressSignal.AddListener(ShowProgress);
        area.SignalSet.OnCaptureCompleteSignal.AddListener(OnCaptured);
        area.SignalSet.OnReleaseSignal.AddListener(Release);
        BattleScene.instance.SignalSet.OnChangeMachineStateSignal.AddListener(ChangeMachineState);
    }

    private Node? FindLights(string name) => _model.Find(name)?.Children.FirstOrDefault();

    private void Release()
    {
        HideAll();
        Sides.Paint(_model, ECamp.ENeutral);
    }

    private void OnOpen(bool isOpen)
    {
        ShowRing();
        MoveLid(isOpen);
    }

    /// <summary>A duel has no guards, and nobody who tells of them.</summary>
    private void ShowRing() => _ring.Active = _area is { IsEnable: true, IsAllGuardDie: true };

    private void MoveLid(bool isOpen)
    {
        if (_lid is null) return;
        Tweens.Kill(_lid);
        Tweens.To(_lid, () => _open, TurnLid, isOpen ? 1 : 0, LidSeconds).SetEase(Ease.InOutQuad);
    }

    /// <param name="open">From 0 to 1.</param>
    private void TurnLid(float open)
    {
        _open = open;
        float size = float.Lerp(1, OpenSize, open);
        _lid?.LocalScale = new Vector3(size, 1, size);
        _lid?.LocalEuler = new Vector3(0, OpenTurn * open, 0);
        _lid?.Active = open < 1;
    }

    private void HideAll()
    {
        _capturedEffect?.Active = false;
        _ownProgressEffect?.Active = false;
        _otherProgressEffect?.Active = false;
    }

    private void ChangeMachineState(EMachineState state)
    {
        ShowRing();
        if (state == EMachineState.EActMachineActGuardUnOccupy) _animator?.SetTrigger(Motions.Idle);
        if (state != EMachineState.EUnMachineUnGuardUnOccupy) return;
        _animator?.SetTrigger(Motions.Die);
        Sides.Paint(_model, ECamp.ENeutral);
    }

    /// <param name="progress">Thousandths: 0 belongs to the first camp, 1000 to the second.</param>
    private void ShowProgress(int progress)
    {
        float way = (progress - Middle) / (float)Middle;
        bool isOwn = Sides.IsOwn(way < 0 ? ECamp.EBlue : ECamp.ERed);
        Light(_ownProgressEffect, isOwn ? MathF.Abs(way) : 0);
        Light(_otherProgressEffect, isOwn ? 0 : MathF.Abs(way));
    }

    private static void Light(Node? lights, float share)
    {
        if (lights is null) return;
        lights.Active = share > 0;
        int count = lights.Children.Count;
        for (int i = 0; i < count; i++) lights.Children[i].Active = share >= i / (float)count;
    }

    private void OnCaptured(ECamp camp)
    {
        Sides.Paint(_model, camp);
        _capturedEffect?.Active = true;
        Tweens.After(CaptureTime, HideAll, _model).InRealTime();
    }
}
