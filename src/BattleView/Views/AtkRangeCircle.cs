using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>The ring around a building that shows how far it strikes, in the colour of its side.</summary>
internal sealed class AtkRangeCircle(BaseEntityView view)
{
    private Node? _ring;
    private SpriteRenderer? _line;

    /// <summary>Known only when the battle starts: whose side one is on.</summary>
    public void Make()
    {
        if (view.transform is not { } model) return;
        string path = Sides.IsOwn(view.Entity.Camp) ? "MobaBattle/Common/circle_blue" : "MobaBattle/Common/circle_red";
        _ring = BResources.Load<Template>(path)?.Copy(model);
        _ring?.PutInto(model);
        _line = _ring?.GetAll<SpriteRenderer>(includeInactive: true).FirstOrDefault();
        Show(0);
    }

    /// <param name="strength">From 0 to 1.</param>
    public void Show(float strength)
    {
        _ring?.Active = strength > 0;
        if (_ring is null || strength == 0) return;
        _line?.Material.SetColor("_Color", new Color(1, 1, 1, strength));
        float size = 2 * view.NormalAtkRange;
        _ring.LocalScale = new Vector3(size, 1, size);
    }
}
