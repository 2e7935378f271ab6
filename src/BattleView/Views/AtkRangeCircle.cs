using System.Numerics;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>The ring around a building that shows how far it strikes, in the colour of its side.</summary>
internal sealed class AtkRangeCircle(BaseEntityView view)
{
    private Node? _ring;

    /// <summary>Known only when the battle starts: whose side one is on.</summary>
    public void Make()
    {
        if (view.transform is not { } model) return;
        string path = Sides.IsOwn(view.Entity.Camp) ? "MobaBattle/Common/circle_blue" : "MobaBattle/Common/circle_red";
        _ring = BResources.Load<Template>(path)?.Copy(model);
        _ring?.PutInto(model);
        Hide();
    }

    public void Show()
    {
        if (_ring is null) return;
        float size = 2 * view.NormalAtkRange;
        _ring.LocalScale = new Vector3(size, 1, size);
        _ring.Active = true;
    }

    public void Hide() => _ring?.Active = false;
}
