/*
 * Keeps the model's "death" child switched off until the state "die" comes, then switches it on
 * before the base class hides the range circle.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>A main base: it goes in an explosion.</summary>
public sealed class MainBaseEntityView : BuildingView
{
    private readonly Node? explodeEffect;

    public MainBaseEntityView(Node? model) : base(model)
    {
        explodeEffect = model?.Find("death");
        explodeEffect?.Active = false;
    }

    public override void SetAnimation(string state)
    {
        if (state == "die") explodeEffect?.Active = true;
        base.SetAnimation(state);
    }
}
