using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>What floats over one unit's head, for as long as there is a living head to float over. It only reads the unit.</summary>
public sealed partial class UnitBattleView
{
    private const string HeadPath = "MobaBattle/Windows/HeadPoint";

    /// <summary>Of a hero, from his head.</summary>
    private static readonly Area _body = new(-35, -130, 70, 120), _face = new(-26, -64, 52, 50);

    private readonly BattleListeners _listeners = new();
    private readonly HeadPlace _place;
    private BaseEntity? _entity;
    private bool _isBloodBarShown;

    /// <param name="room">Where the bars of all units are.</param>
    internal UnitBattleView(BaseEntity unit, BarRoom room)
    {
        _entity = unit;
        Node head = BResources.Load<Template>(HeadPath)?.Copy(PanelManager.Inst.GetPanel(PanelId.LifeBars)?.Root)
            ?? throw new InvalidDataException($"There is no template \"{HeadPath}\".");
        // The player's own stays in front of all others, and all in front of the numbers.
        if (!unit.IsMainHero) head.SiblingIndex = 1;
        _place = new HeadPlace(unit, head);
        Bar = new HeadBar(unit, head, _listeners);
        _ = new HeadNumbers(unit, head, _place, room, _listeners);
        _ = new HeadFaces(unit, head, _place, _listeners);
        _ = new PortalRing(unit, head, _listeners);
        EntitySignalSet signals = unit.SignalSet;
        _listeners.Add(signals.OnDeathSignal, OnDeath);
        _listeners.Add(signals.OnReviveSignal, ShowBloodBar);
        _listeners.Add(signals.ShowBloodBarSignal, ShowBloodBar);
        _listeners.Add(signals.HideBloodBarSignal, HideBloodBar);
        // An emote or the ring of a portal would show where he walks in his bush.
        _listeners.Add(signals.OnHideModelSignal, _ => head.Active = false);
        _listeners.Add(signals.OnShowModelSignal, _ => head.Active = true);
    }

    internal HeadBar Bar { get; }

    /// <summary>Whether there is something worth showing and the head is in view.</summary>
    public bool WantsBar { get; private set; }

    /// <summary>What the face of a living hero covers of the canvas.</summary>
    public Area? Face => WantsBar && _entity?.UnitType == EUnitType.EHero ? _face.Moved(_place.OnCanvas) : null;

    /// <summary>From the next picture on, while there is something worth showing and the head is in view.</summary>
    public void ShowBloodBar()
    {
        if (_entity is null) return;
        _isBloodBarShown = _entity is { IsDie: false, IsModelShown: true };
        _place.Find();
    }

    public void HideBloodBar()
    {
        _isBloodBarShown = WantsBar = false;
        Bar.GoOut();
    }

    public bool CheckInView() => _place.IsInView;

    /// <summary>Whether a living hero or beast is seen within a part of the canvas.</summary>
    public bool IsFighterIn(Area area) => _isBloodBarShown && _entity is { IsFighter: true } && _body.Moved(_place.OnCanvas).Overlaps(area);

    public void Clear()
    {
        HideBloodBar();
        Bar.Life.Forget();
        _listeners.Clear();
        _entity = null;
    }

    /// <summary>
    /// Once a picture, after the camera has moved, so that heads and world move in the same one. The fallen may still show an emote.
    /// </summary>
    public void UpdateHeroStatusPosition()
    {
        _place.Follow();
        if (!_isBloodBarShown) return;
        WantsBar = Bar.Life.IsTold && CheckInView();
        Bar.Show(WantsBar);
    }

    private void OnDeath(BaseEntity? killer) => HideBloodBar();
}
