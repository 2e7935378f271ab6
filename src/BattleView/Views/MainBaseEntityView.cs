using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A main base: it goes in an explosion and leaves a ruin.</summary>
public sealed class MainBaseEntityView : BuildingView
{
    private readonly Node? _collapse, _ruin;

    public MainBaseEntityView(Node? model) : base(model)
    {
        _collapse = model?.Find("death");
        _ruin = model?.Find("ruin");
        ShowFall(false);
    }

    public override void SetAnimation(string state)
    {
        if (state == "die") ShowFall(true);
        base.SetAnimation(state);
    }

    private void ShowFall(bool isFallen)
    {
        _collapse?.Active = isFallen;
        _ruin?.Active = isFallen;
    }
}
