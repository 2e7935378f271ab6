using Valley.Engine;

namespace Valley.BattleView;

/// <summary>A main base: it goes in an explosion.</summary>
public sealed class MainBaseEntityView : BuildingView
{
    private readonly Node? _explodeEffect;

    public MainBaseEntityView(Node? model) : base(model)
    {
        _explodeEffect = model?.Find("death");
        _explodeEffect?.Active = false;
    }

    public override void SetAnimation(string state)
    {
        if (state == "die") _explodeEffect?.Active = true;
        base.SetAnimation(state);
    }
}
