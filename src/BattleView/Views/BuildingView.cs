using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using static Valley.BattleView.ViewVectors;

namespace Valley.BattleView;

/// <summary>What stands in one place and shows its reach. Where it falls, it leaves a ruin.</summary>
public abstract class BuildingView : BaseEntityView
{
    /// <summary>How far outside the reach one begins to be warned, and on how many metres from there the circle grows clear.</summary>
    private const float WarningDistance = 2.5f, WarningGrowth = 2;

    private readonly AtkRangeCircle _attackRange;
    private readonly Node? _collapse, _ruin;
    private readonly DamageEffect? _damage;

    protected BuildingView(Node? model) : base(model)
    {
        _attackRange = new AtkRangeCircle(this);
        _collapse = model?.Find("death");
        _ruin = model?.Find("ruin");
        // What leaves no ruin is too small to burn.
        if (_collapse is not null) _damage = new Node("damage", model) { LocalScale = _collapse.LocalScale }.Add<DamageEffect>();
        ShowFall(false);
    }

    /// <summary>Somebody is near enough for it to strike.</summary>
    protected bool IsAlert { get; set; }

    public override void BindEntity(BaseEntity unit)
    {
        base.BindEntity(unit);
        transform?.GetOrAdd<SeeThrough>().Radius = unit.RadiusInMetres;
        BattleScene.instance.SignalSet.OnGameStartSignal.AddListener(OnGameStart);
    }

    /// <summary>The two sides build towards each other, but wind and camera are the same for both.</summary>
    public override void SetForward(SVector3 forward, bool immediately)
    {
        base.SetForward(forward, immediately);
        _damage?.Node.Rotation = Quaternion.Identity;
    }

    public override void SetAtkRange(int radius, bool shown)
    {
        base.SetAtkRange(radius, shown);
        IsAlert = shown;
    }

    public override void SetAnimation(string state)
    {
        if (state == Motions.Die) ShowFall(true);
        base.SetAnimation(state);
    }

    public override void Update()
    {
        base.Update();
        _attackRange.Show(FindDanger());
        if (m_cEntity.Life is { } life) _damage?.Life = life;
    }

    public override void Clear()
    {
        BattleScene.instance.SignalSet.OnGameStartSignal.RemoveListener(OnGameStart);
        base.Clear();
    }

    /// <summary>Many strike it at once and for long: as bright as a hero's, its flashes would run together and wash out its shapes.</summary>
    private protected override HitFlash CreateFlash(Node model) => new(model) { Brightest = 1.2f, Pause = 0.8f };

    /// <summary>From 0 to 1, and only where the player himself comes near: circles of everybody hide the fight.</summary>
    private float FindDanger()
    {
        if (!IsAlert || m_cEntity.IsDie || InputSys.instance.MainHeroEntity is not { IsDie: false } hero || Sides.IsOwn(m_cEntity.Camp)) return 0;
        float outside = (hero.LogicPos - m_cEntity.LogicPos).magnitudeXz * Thousandth - NormalAtkRange;
        return Math.Clamp((WarningDistance - outside) / WarningGrowth, 0, 1);
    }

    private void ShowFall(bool isFallen)
    {
        _damage?.Node.Active = !isFallen;
        _collapse?.Active = isFallen;
        _ruin?.Active = isFallen;
    }

    private void OnGameStart() => _attackRange.Make();
}
