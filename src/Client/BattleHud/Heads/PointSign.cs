using System.Numerics;
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// Lies over the capture point and says what it waits for, or where one stands to take it: whole, or not at all where the display or a life bar is in
/// its way. A pupil has not heard of it yet.
/// </summary>
internal sealed class PointSign(Rect sign, FreeField field)
{
    private const int OpensIn = 2523, OpensAfterTowers = 2524, TakenFromRing = 2538;

    private const string Open = "Sign/flag", Closed = "Sign/lock";

    /// <summary>Metres above the ground: what stands on the point stays in sight.</summary>
    private const float Height = 5.1f;

    /// <summary>Where the sign goes while the player's hero stands behind the point: before it. In shares of the screen.</summary>
    private const float Before = 0.2f, Nearby = 0.3f, Edge = 0.02f, Seconds = 0.25f;

    /// <summary>Then it has been read, and goes until one comes to the point again.</summary>
    private const float ReadTime = 5;

    /// <summary>Farther from the point nobody knows what it speaks of.</summary>
    private static readonly Vector2 _reach = new(140, 110);

    private readonly Text _words = sign.Node.Need<Text>("words");
    private readonly Image _sign = sign.Node.Need<Image>("sign");
    private readonly CanvasGroup _look = sign.Node.Need<CanvasGroup>();
    private AreaMachine? _point;
    private (int Words, int Seconds) _told;
    private bool _isBefore;
    private float _way, _seen;

    /// <summary>What its words cover of the canvas while they can be read.</summary>
    public Area? Words => sign.Node.Active && _look.Alpha > 0 ? new Area(sign.AnchoredPosition - sign.Size / 2, sign.Size) : null;

    /// <summary>Once a picture, after the camera has moved and the bars have found their places.</summary>
    /// <param name="bars">What they cover of the field.</param>
    public void Update(List<Area> bars)
    {
        MobaGameSys battle = MobaGameSys.instance;
        MachineGameCore? course = battle.GameSystem?.GetGameCore(EGameCore.EMachineGameCore) as MachineGameCore;
        EMachineState? state = course?.MachineState;
        sign.Node.Active = state is EMachineState.EUnMachineUnGuardUnOccupy or EMachineState.EActMachineUnGuardUnOccupy or EMachineState.EActMachineUnGuardActOccupy && !battle.IsLesson;
        if (!sign.Node.Active || (_point ??= BattleScene.instance.FindMachine()) is not { } point || battle.ChaseCamera.mainCamera is not { } camera) return;
        Tell(state switch
        {
            EMachineState.EActMachineUnGuardUnOccupy => (TakenFromRing, 0),
            EMachineState.EActMachineUnGuardActOccupy => (OpensAfterTowers, 0),
            _ => (OpensIn, (course!.OpensAt - FrameSyncSys.time + 999) / 1000),
        });
        Vector3 ground = point.LogicPos.InMetres, above = camera.WorldToViewport(ground + Vector3.UnitY * Height), foot = camera.WorldToViewport(ground);
        _way = Clock.Approach(_way, IsHeroBehind(camera, foot) ? 1 : 0, Seconds);
        Vector2 place = new Vector2(above.X, float.Lerp(above.Y, foot.Y - Before, _way)) * battle.CanvasRoot.Rect!.Size;
        Area area = new(place - sign.Size / 2, sign.Size);
        if (field.FindWayOut(area, _reach) is not { } wayOut)
        {
            _seen = _look.Alpha = 0;
            return;
        }
        sign.AnchoredPosition = place + wayOut;
        _seen += Clock.Delta;
        bool isShown = _seen < ReadTime && !FreeField.IsOver(bars, area.Moved(wayOut));
        _look.Alpha = Clock.Approach(_look.Alpha, isShown ? 1 : 0, Seconds);
    }

    /// <summary>Who walks along the middle doesn't send it to and fro.</summary>
    private bool IsHeroBehind(Camera camera, Vector3 foot)
    {
        if (InputSys.instance.MainHeroEntity is not { IsDie: false, View.transform: { } hero }) return _isBefore = false;
        Vector3 way = camera.WorldToViewport(hero.Position) - foot;
        return _isBefore = Math.Abs(way.X) < Nearby && way.Y < Nearby && way.Y > (_isBefore ? -Edge : Edge);
    }

    private void Tell((int Words, int Seconds) news)
    {
        if (news == _told) return;
        if (news.Words != _told.Words) _seen = 0;
        _told = news;
        _sign.Sprite = BResources.Load<Sprite>(news.Words == TakenFromRing ? Open : Closed);
        _words.text = AnalysisInTranslate.GetTableInTranslate2(news.Words, [news.Seconds.ToString()]);
    }
}
