using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>
/// The battle from above as the player's camp sees it, always with his own base at the left. It follows the battle's
/// signals alone; its three buttons give orders to the camp.
/// </summary>
[PanelTag(PanelId.Minimap, "MobaBattle/Windows/Panel_SmallMap")]
public sealed partial class Panel_SmallMap : BasePanel
{
    private readonly Node _map;
    private readonly BattleListeners _listeners = new();

    /// <summary>-1 turns the map by half a circle.</summary>
    private int _turn = 1;

    private int _logicMapWidth = 1, _logicMapHeight = 1;
    private float _uiMapWidth, _uiMapHeight;

    public Panel_SmallMap(Node root) : base(root)
    {
        _map = root.Need("map");
        FindBuildings();
        FindMachine();
        FindHeroes();
        FindPlaces();
        FindOrders(root);
    }

    /// <summary>Without any turn: the middle of the map is the middle of the picture.</summary>
    public Vector2 GetSmallMapPos(SVector3 sPos) =>
        new((float)sPos.x / _logicMapWidth * _uiMapWidth, (float)sPos.z / _logicMapHeight * _uiMapHeight);

    protected override void OnInit()
    {
        BattleScene scene = BattleScene.instance;
        _turn = Sides.Own == ECamp.ERed ? -1 : 1;
        (_logicMapWidth, _logicMapHeight) = (scene.BattleMap.width, scene.BattleMap.height);
        (_uiMapWidth, _uiMapHeight) = (_map.Rect!.Width, _map.Rect.Height);
        InitMapCamp(scene);
        InitPlayers(scene);
        InitMachine(scene);
        InitOrders(scene);
        InitSprings(scene);
        InitWildPos(scene);
        InitProps(scene);
        InitPapers(scene);
        InitPortalPos(scene);
    }

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }

    protected override void OnDestroy()
    {
        _listeners.Clear();
        _sieges.ForEach(static siege => siege.Forget());
        Tweens.Kill(this);
        _icons.Clear();
        _heroIcons.Clear();
    }

    private void Place(Node icon, SVector3 sPos) => icon.Rect!.AnchoredPosition = GetSmallMapPos(sPos * _turn);

    /// <summary>The order in which the icons of the layout stand: from the own side to the other.</summary>
    private List<T> FromOwnSide<T>(IEnumerable<T> units) where T : BaseEntity => [.. units.OrderBy(unit => unit.LogicPos.x * _turn)];

    /// <summary>As many icons as there are places; one template child lies ready.</summary>
    private static List<Node> CloneIcons(Node parent, int count)
    {
        Node template = parent.Children[0];
        template.Active = count > 0;
        for (int i = 1; i < count; i++) template.Copy(parent);
        return [.. parent.Children.Take(count)];
    }
}
