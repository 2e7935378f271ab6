/*
 * Keeps a hero's model in step with his battle unit. The constructor hangs shadow and revive
 * effect on the model and attaches the behaviours that resize and tilt it; BindEntity then gives
 * these their conditions and listens to the unit's signals, until Clear takes the listeners off.
 * Update passes on what has to be renewed while he is shown. Without a model the fields stay null
 * and the steps that need them are skipped.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A hero: his shadow, his flash at a new level, his dark look in a bush, and what he says to himself.</summary>
public sealed partial class HeroEntityView : BaseEntityView
{
    private const string ShadowPath = "MobaBattle/Common/shadows_01";
    private const string RevivePath = "Effect/BattleEffect/Buff/eft_revive_01";
    private static readonly Color _ownOutline = Color.FromRgb(0xFFC21F);

    private const float ShadowHeight = 0.16f, UpgradeTime = 1.5f, ReviveTime = 1, QuietTime = 8;

    private readonly Node? _shadow, _reviveEffect;
    private readonly StepBack? _look;
    private readonly TowardsCamera? _towards;
    private readonly KeptInSight? _sight;
    private List<int> _sounds = [];
    private Tween? _idleLine;

    public HeroEntityView(Node? model) : base(model)
    {
        if (model is null) return;
        _shadow = BResources.Load<Template>(ShadowPath)?.Copy(model);
        _shadow?.PutInto(model, new Vector3(0, ShadowHeight, 0));
        _reviveEffect = BResources.Load<Template>(RevivePath)?.Copy(model);
        _look = model.GetOrAdd<StepBack>();
        _towards = model.GetOrAdd<TowardsCamera>();
        _sight = model.GetOrAdd<KeptInSight>();
        HideReviveEffect();
    }

    public override void BindEntity(BaseEntity unit)
    {
        base.BindEntity(unit);
        // At 0 the model lies for StepBack's time on the ground, then shrinks away; once the unit
        // lives again the goal is 1 and it grows back.
        _look?.Wanted = () => unit.IsDie ? 0 : 1;
        _towards?.Stands = () => !unit.IsDie;
        if (unit.ServerId == MobaGameSys.instance.UserId) MarkAsOwn();
        unit.SignalSet.OnLevelUpSignal.AddListener(OnLevelUp);
        unit.SignalSet.OnReviveSignal.AddListener(OnRevive);
        // Without a skin the list of lines stays empty, and he remains silent.
        if (TableBattleTool.GetHeroSkinById(unit.SkinId) is not { } skin) return;
        _sounds = TableBattleTool.GetMusicHeroById(skin.Music)?.InteractionLine01 ?? [];
        foreach (int line in _sounds) BattleAudioTool.instance.AddAudioPath(line, SoundType.Public_LineResource);
    }

    /// <summary>
    /// The fallen lie without a ring, so that only the living are found by theirs. Whoever only stands and walks for a while says
    /// something, once.
    /// </summary>
    public override void SetAnimation(string state)
    {
        base.SetAnimation(state);
        _shadow?.Active = state != Motions.Die;
        if (state is Motions.Idle or Motions.Run)
        {
            // A count already running is kept: idle at 0 s and run at 5 s still speak at 8 s. The
            // field stays set after the line, so it isn't said again before another state comes.
            _idleLine ??= Tweens.After(QuietTime, PlayLine, transform);
            return;
        }
        _idleLine?.Kill();
        // Only an empty field lets the next idle or run begin a new count.
        _idleLine = null;
    }

    public override void SetVisible(bool shown, bool inGrass)
    {
        base.SetVisible(shown, inGrass);
        _look?.IsInGrass = inGrass;
    }

    public override void Update()
    {
        UpdateAhead();
        base.Update();
        // SeeThrough ignores heroes whose share is 0, so nothing fades for one who has shrunk
        // away.
        _sight?.Share = _look?.Share ?? 1;
        // Each step starts from the last offset, so the model glides aside instead of jumping.
        if (transform is not null) Aside = ElbowRoom.Step(Aside, m_cEntity);
    }

    public override void Clear()
    {
        m_cEntity.SignalSet.OnLevelUpSignal.RemoveListener(OnLevelUp);
        m_cEntity.SignalSet.OnReviveSignal.RemoveListener(OnRevive);
        _idleLine?.Kill();
        base.Clear();
    }

    private void MarkAsOwn()
    {
        if (transform is null) return;
        transform.GetOrAdd<SetPos>();
        // Inactive parts are included, so that those switched on later carry the mark too.
        foreach (FootRing ring in transform.GetAll<FootRing>(includeInactive: true)) ring.IsOwn = true;
        foreach (ModelRenderer part in transform.GetAll<ModelRenderer>(includeInactive: true)) part.Outline = _ownOutline;
    }

    private void OnLevelUp(int oldLevel, int newLevel)
    {
        BattleObjectPool pool = BattleObjectPool.instance;
        if (transform is null || pool.GetObj(BattleObjectPool.EFFECT_UPGRADE_01) is not { } flash) return;
        flash.PutInto(transform);
        flash.Active = true;
        // The flash goes back under the key it was taken by.
        Tweens.After(UpgradeTime, () => pool.RecycleObj(BattleObjectPool.EFFECT_UPGRADE_01, flash), flash);
    }

    private void OnRevive() => ShowReviveEffect();

    private void ShowReviveEffect()
    {
        if (_reviveEffect is null) return;
        _reviveEffect.Active = true;
        Tweens.After(ReviveTime, HideReviveEffect, _reviveEffect);
    }

    private void HideReviveEffect() => _reviveEffect?.Active = false;

    private void PlayLine()
    {
        int line = GetRandomHeroLineIndex();
        if (line >= 0) BattleAudioTool.instance.PlayEffectSound(_sounds[line], SoundType.Public_LineResource, transform);
    }

    /// <summary>
    /// Next(0) would give 0, an index that an empty list doesn't have; hence -1, which PlayLine
    /// skips.
    /// </summary>
    private int GetRandomHeroLineIndex() => _sounds.Count == 0 ? -1 : Random.Shared.Next(_sounds.Count);
}
