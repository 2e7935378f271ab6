namespace Valley.Battle;

/// <summary>
/// All that the pupil and his side have done since the beginning: whoever runs ahead isn't asked for it again.
/// </summary>
internal sealed class GuideDeeds
{
    private readonly HashSet<int> _fallen = [];
    private readonly HashSet<BaseSkillCtrl> _used = [];
    private readonly HeroEntity _hero;

    public GuideDeeds(HeroEntity hero)
    {
        _hero = hero;
        hero.SignalSet.UseSkillSignal.AddListener(skill => _used.Add(skill));
        foreach (BaseEntity unit in BattleScene.instance.AllEntitys)
            if (unit.Camp != hero.Camp) unit.SignalSet.OnDeath2Signal.AddListener((dead, _) => _fallen.Add(dead.TemplateId));
        BattleScene.instance.FindMachine()?.SignalSet.OnCaptureCompleteSignal.AddListener(camp => HasCaptured |= camp == hero.Camp);
    }

    /// <summary>His side has held the capture point.</summary>
    public bool HasCaptured { get; private set; }

    public bool HasUsed(int slot) => _hero.UnitSkill.GetSkill(slot) is { } skill && _used.Contains(skill);

    /// <summary>By whatever hand.</summary>
    public bool HasFallen(int templateId) => _fallen.Contains(templateId);
}
