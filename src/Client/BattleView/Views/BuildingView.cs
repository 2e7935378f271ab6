/*
 * Gives a building's view a circle for its range. The circle is made when the scene signals the
 * game start; SetAtkRange in the base class and the "die" state reach it through the two
 * overrides.
 */
using Valley.Battle;
using Valley.Engine;

namespace Valley.Client;

/// <summary>What stands in one place and shows its reach.</summary>
public abstract class BuildingView : BaseEntityView
{
    private readonly AtkRangeCircle m_tAtkRange;

    protected BuildingView(Node? model) : base(model) => m_tAtkRange = new AtkRangeCircle(this);

    public override void BindEntity(BaseEntity unit)
    {
        base.BindEntity(unit);
        BattleScene.instance.SignalSet.OnGameStartSignal.AddListener(OnGameStart);
    }

    public override void SetAnimation(string state)
    {
        if (state == "die") HideAtkRange();
        base.SetAnimation(state);
    }

    public override void Clear()
    {
        // Undoes the subscription from BindEntity, so a cleared view isn't called at a game start.
        BattleScene.instance.SignalSet.OnGameStartSignal.RemoveListener(OnGameStart);
        base.Clear();
    }

    protected override void ShowAtkRange() => m_tAtkRange.Show();

    protected override void HideAtkRange() => m_tAtkRange.Hide();

    private void OnGameStart() => m_tAtkRange.Make();
}
