using Valley.Engine;

namespace Valley.Client;

/// <summary>A tower of the capture point: it lies in the ground until its side has taken the point.</summary>
public sealed class AtkTowerEntityView : BuildingView
{
    private readonly Node? m_tSelfEffect;

    public AtkTowerEntityView(Node? model) : base(model)
    {
        m_tSelfEffect = model?.Find("Tower/TowerEffect");
        model?.Find("AtkRange")?.Active = false;
    }

    public override void SetAnimation(string state)
    {
        switch (state)
        {
            case "die":
                m_tSelfEffect?.Active = false;
                break;
            case "attack":
                ShowAtkRange();
                break;
            case "idle":
                m_tSelfEffect?.Active = true;
                HideAtkRange();
                break;
        }
        base.SetAnimation(state);
    }
}
