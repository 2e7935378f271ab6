/*
 * Places the springs, wild monsters, items and blueprints on the map and shows whether they are
 * there. FindPlaces takes the monster icons from the layout, while InitProps and InitPapers clone
 * theirs to match the areas of the scene. Things and icons are paired by index in parallel lists,
 * so neither list of a pair may be reordered after its Init method. A signal handler looks up the
 * index of its sender and changes the icon there; monsters and items go through IconOf to a
 * TimedIcon, blueprints are simply shown or hidden.
 */
using System.Globalization;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The springs, and what comes back after a while: monsters, items and blueprints.</summary>
public sealed partial class Panel_SmallMap
{
    private static readonly Color _gone = new(0.5f, 0.5f, 0.5f);

    private TimedIcon[] _wilds = [];
    private List<BaseEntity> _wildMonsters = [];
    private TimedIcon[] _props = [];
    private List<BaseArea> _propAreas = [];
    private List<Node> _paperIcons = [];
    private List<BaseArea> _paperAreas = [];

    private void FindPlaces()
    {
        _wilds = [.. _map.Need("Wild").Children.Select(icon => new TimedIcon(icon))];
        FindPortals();
    }

    private void InitSprings(BattleScene scene)
    {
        // There is one icon for each side, so of several birth areas of a side the last one
        // decides the place.
        foreach (BaseArea area in scene.GetAreasByType(EAreaType.EBorn)) Place(_map.Need(Sides.IsOwn(area.Camp) ? "spring_own" : "spring_other"), area.LogicPos);
    }

    private void InitWildPos(BattleScene scene)
    {
        // The copy fixes the order, because a monster's index here is also the index of its icon
        // in _wilds.
        _wildMonsters = [.. scene.GetEntitiesByUnitType([EUnitType.EWild])];
        for (int i = 0; i < _wildMonsters.Count; i++)
        {
            EntitySignalSet signals = _wildMonsters[i].SignalSet;
            _listeners.Add(signals.OnDeath2Signal, OnWildDeath2);
            _listeners.Add(signals.OnRevive2Signal, OnWildRevive2);
            _listeners.Add(signals.OnReviveCountDownSignal, OnWildReviveCountDown);
            // A monster beyond the last icon is still listened to, but IconOf then finds nothing
            // to change.
            if (i < _wilds.Length) Place(_wilds[i].Node, _wildMonsters[i].LogicPos);
        }
        // With six icons and four monsters the last two are hidden; with more monsters than icons
        // nothing is skipped to.
        foreach (TimedIcon spare in _wilds.Skip(_wildMonsters.Count)) spare.Node.Active = false;
    }

    private void OnWildDeath2(BaseEntity wild, BaseEntity? killer) => IconOf(_wilds, _wildMonsters.IndexOf(wild))?.ShowGone();

    private void OnWildRevive2(BaseEntity wild) => IconOf(_wilds, _wildMonsters.IndexOf(wild))?.ShowThere();

    private void OnWildReviveCountDown(BaseEntity wild, int left, int rebirthTime)
    {
        // Longer waits are ignored, so the icon stays grey without a number until the limit is
        // reached.
        if (left <= MobaGameSys.instance.BattleData.TABLE_58) IconOf(_wilds, _wildMonsters.IndexOf(wild))?.ShowTime(left);
    }

    private void InitProps(BattleScene scene)
    {
        _propAreas = FindAreas(scene, EAreaType.EProp1);
        // The number of icons follows the number of areas; with none, CloneIcons hides the
        // template and returns an empty list.
        _props = [.. CloneIcons(_map.Need("Prop"), _propAreas.Count).Select(icon => new TimedIcon(icon))];
        for (int i = 0; i < _props.Length; i++)
        {
            Place(_props[i].Node, _propAreas[i].LogicPos);
            AreaSignalSet signals = _propAreas[i].SignalSet;
            _listeners.Add(signals.OnGeneratePropSignal, OnGenerateProp);
            _listeners.Add(signals.OnRefreshPropCountDownSignal, OnRefreshPropCountDown);
            _listeners.Add(signals.OnPickUpPropSignal, OnPickUpProp);
        }
    }

    private void OnGenerateProp(BaseArea area, BattleProp prop) => IconOf(_props, _propAreas.IndexOf(area))?.ShowThere();

    private void OnPickUpProp(BaseArea area, BattleProp prop) => IconOf(_props, _propAreas.IndexOf(area))?.ShowGone();

    private void OnRefreshPropCountDown(BaseArea area, int elapsed, int wait)
    {
        // This signal counts upwards, unlike the monsters' one: 27000 elapsed of 30000 leaves
        // 3000, shown as 3.
        int left = wait - elapsed;
        if (left <= MobaGameSys.instance.BattleData.TABLE_59) IconOf(_props, _propAreas.IndexOf(area))?.ShowTime(left);
    }

    private void InitPapers(BattleScene scene)
    {
        _paperAreas = FindAreas(scene, EAreaType.EPaper);
        _paperIcons = CloneIcons(_map.Need("Paper"), _paperAreas.Count);
        for (int i = 0; i < _paperIcons.Count; i++)
        {
            // A blueprint stays off the map until its area reports one, whereas item icons are
            // visible from the start.
            _paperIcons[i].Active = false;
            Place(_paperIcons[i], _paperAreas[i].LogicPos);
            _listeners.Add(_paperAreas[i].SignalSet.OnGeneratePaperSignal, OnGeneratePaper);
            _listeners.Add(_paperAreas[i].SignalSet.OnPickUpPaperSignal, OnPickUpPaper);
        }
    }

    private void OnGeneratePaper(BaseArea area, BattlePaper paper) => ShowPaper(area, true);

    private void OnPickUpPaper(BaseArea area, BattlePaper paper) => ShowPaper(area, false);

    private void ShowPaper(BaseArea area, bool shown)
    {
        int index = _paperAreas.IndexOf(area);
        // Listeners are added just for areas that got an icon, so an index found for such a sender
        // also fits _paperIcons.
        if (index >= 0) _paperIcons[index].Active = shown;
    }

    /// <summary>
    /// Sorts by x and then z, so that the indices follow the places on the map and not the order in
    /// which the scene lists its areas. The portals rely on it too.
    /// </summary>
    private static List<BaseArea> FindAreas(BattleScene scene, EAreaType type) =>
        [.. scene.GetAreasByType(type).OrderBy(area => area.LogicPos.x).ThenBy(area => area.LogicPos.z)];

    /// <summary>
    /// IndexOf gives -1 for an unknown sender; that and an index past the icons become null, which
    /// callers skip with ?.
    /// </summary>
    private static TimedIcon? IconOf(TimedIcon[] icons, int index) => index >= 0 && index < icons.Length ? icons[index] : null;

    /// <summary>An icon that turns grey when its thing is gone, and counts the last seconds until it is back.</summary>
    private sealed class TimedIcon
    {
        private readonly Image _image;
        private readonly Text _time;
        /// <summary>
        /// The number the text now holds, -1 before the first. Show hides the text without
        /// resetting this, since the text itself stays as written.
        /// </summary>
        private int _shownSeconds = -1;

        public TimedIcon(Node node)
        {
            Node = node;
            _image = node.Need<Image>();
            _time = node.Need<Text>("text");
            _time.Node.Active = false;
        }

        public Node Node { get; }

        public void ShowGone() => Show(_gone);

        public void ShowThere() => Show(Color.White);

        public void ShowTime(int milliseconds)
        {
            _time.Node.Active = true;
            // Whole division rounds down: 2999 shows 2, and the last 999 milliseconds show 0.
            int seconds = milliseconds / 1000;
            if (seconds == _shownSeconds) return;
            _shownSeconds = seconds;
            _time.text = seconds.ToString(CultureInfo.InvariantCulture);
        }

        /// <summary>
        /// Either change of state ends the countdown, so the number is hidden until ShowTime brings
        /// it back.
        /// </summary>
        private void Show(Color color)
        {
            _image.Color = color;
            _time.Node.Active = false;
        }
    }
}
