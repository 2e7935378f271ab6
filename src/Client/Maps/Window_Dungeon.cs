/*
 * Shows the open maps of DungeonMgr as a page list, redrawn when the window opens and when
 * MapsChanged is dispatched. ShowMap fills one cell and, for a map with a closing time, starts a
 * countdown that writes into that cell. The countdowns are kept by row and end when the row is
 * removed, the list is redrawn or the window closes. A press goes to Choose, which acts by the
 * kind of the map.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The maps that are open, to choose the one for the next battle.</summary>
[UI(Windows.Dungeon, "Windows/Dungeon/Window_Dungeon")]
public sealed class Window_Dungeon(string path) : LobbyWindow(path)
{
    private const int Title = 30807097, OpensIn = 92300106, EndsIn = 92300107, NotOpenYet = 92300108;

    /// <summary>The kinds of maps.</summary>
    private const int Battle = 1, Announced = 2, Training = 3;

    private static readonly int[] _timeWords = [92300101, 92300102, 92300103, 92300104];

    [TransformPath("dungeon/title/close")] private readonly IButton _close = null!;
    [TransformPath("dungeon/title/Text")] private readonly Image _title = null!;
    [TransformPath("PageList")] private readonly IPageList _pageList = null!;
    [TransformPath("Ani/DungeonAnim")] private readonly VqAnimatorTotalCommander _animator = null!;

    /// <summary>By row.</summary>
    private readonly Dictionary<int, Countdown> _countDown = [];

    private static List<DungeonInfo> Maps => Hub.dungeonMgr.dungeonInfos;

    public override void Init()
    {
        base.Init();
        _close.onClick.AddListener(BackTrack);
        // Without this the countdown would go on writing into a cell that has left the list.
        _pageList.onItemRemoveAction = (row, _) => StopCountDown(row);
        Follow(Hub.dungeonMgr.MapsChanged, ShowMaps);
    }

    public override void Open(WindowData? data)
    {
        _title.Sprite = AnalysisInTranslate.GetResourceObj(Title) as Sprite;
        _title.SetNativeSize();
        base.Open(data);
        ShowMaps();
        _pageList.MoveToItemByIndex(0);
        _animator.PlayAll();
    }

    public override void Close()
    {
        StopAllCountDowns();
        base.Close();
    }

    private void ShowMaps()
    {
        // After a change a row may stand for another map, so the old countdowns end before the
        // cells are filled again.
        StopAllCountDowns();
        _pageList.Data(Maps.Count, DungeonMgr.itemUrl, ShowMap);
    }

    private void ShowMap(int row, Node cell)
    {
        DungeonInfo map = Maps[row];
        Copyattribute looks = DungeonMgr.AttributesOrUnknown(map.IDChild);
        cell.Need<Image>("background").Sprite = AnalysisInTranslate.GetResourceObj(looks.UiResourceId) as Sprite;
        cell.Need<Image>("title/logo").Sprite = AnalysisInTranslate.GetResourceObj(looks.LogoResourceId) as Sprite;
        ShowWords(cell.Need<Image>("title/name"), looks.TTranslateId);
        ShowWords(cell.Need<Image>("background/instance/text"), looks.Translatetxt);
        // Background mark and tick follow the stored mapID, which changes only when the server has
        // accepted or announced the map.
        cell.Need("chosen").Active = cell.Need("tick").Active = map.id == Hub.dungeonMgr.mapID;
        cell.Need("background/showTime").Active = map.stopTime != 0;
        if (map.stopTime != 0) CountDown(row, map, looks.CopyType, cell.Need<Text>("background/showTime/hint"));
        // The press carries the id and not the row, so it still means the same map if the list is
        // sorted anew.
        cell.Need<IButton>().onClick.SetListener(() => Choose(looks.CopyType, map.id));
    }

    private static void ShowWords(Image image, int picture)
    {
        image.Sprite = AnalysisInTranslate.GetResourceObj(picture) as Sprite;
        image.SetNativeSize();
    }

    private void CountDown(int row, DungeonInfo map, int kind, Text hint)
    {
        // A row can be filled again without having been removed. Its old countdown has to stop
        // before the entry is overwritten, or nothing could stop it any more.
        StopCountDown(row);
        _countDown[row] = new Countdown();
        // Counts from the server's time, not the device's: a stopTime of 1000 at server second 940
        // starts at 60. For an announced map the same number is worded as the time until it opens.
        _countDown[row].Start(map.stopTime - Hub.mUserInfo.GetStampServerTime(), left =>
            hint.text = AnalysisInTranslate.GetTableInTranslate(kind == Announced ? OpensIn : EndsIn) + TimeLeft.Tell(left, _timeWords));
    }

    private void StopCountDown(int row)
    {
        if (_countDown.Remove(row, out Countdown? running)) running.Stop();
    }

    private void StopAllCountDowns()
    {
        // The keys are copied because StopCountDown removes entries while the loop runs.
        foreach (int row in _countDown.Keys.ToArray()) StopCountDown(row);
    }

    /// <summary>
    /// A map whose kind is missing from the table arrives here as kind 1 through
    /// AttributesOrUnknown, and so counts as a battle. A kind outside the three does nothing and
    /// leaves the window open.
    /// </summary>
    private void Choose(int kind, int map)
    {
        switch (kind)
        {
            case Training:
                UIManager.Inst.ShowWindow(Windows.NoviceGuide);
                Close();
                break;
            case Announced:
                Popups.Toast(NotOpenYet);
                break;
            case Battle:
                // The main scene follows when the server says so.
                Hub.dungeonMgr.MapChanged(map);
                // The window changes at once, without waiting for the reply. If the server
                // refuses, mapID stays as it was.
                UIManager.Inst.ShowWindow(Windows.Main);
                Close();
                break;
        }
    }
}
