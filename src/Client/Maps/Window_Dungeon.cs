using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The maps that are open, to choose the one for the next battle.</summary>
[UI((int)Windows.Dungeon, "Windows/Dungeon/Window_Dungeon")]
public sealed class Window_Dungeon(string path) : AWindow(path)
{
    private const int Title = 30807097, OpensIn = 92300106, EndsIn = 92300107, NotOpenYet = 92300108;

    /// <summary>The kinds of maps.</summary>
    private const int Battle = 1, Announced = 2, Training = 3;

    private static readonly int[] timeWords = [92300101, 92300102, 92300103, 92300104];

    [TransformPath("dungeon/title/close")] private readonly IButton close = null!;
    [TransformPath("dungeon/title/Text")] private readonly Image title = null!;
    [TransformPath("PageList")] private readonly IPageList pageList = null!;
    [TransformPath("Ani/DungeonAnim")] private readonly VqAnimatorTotalCommander ani = null!;

    /// <summary>By row.</summary>
    private readonly Dictionary<int, Countdown> countDown = [];

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    private static List<DungeonInfo> Maps => Hub.dungeonMgr.dungeonInfos;

    public override void Init()
    {
        base.Init();
        close.onClick.AddListener(BackTrack);
        pageList.onItemRemoveAction = (row, _) => StopCountDown(row);
        Hub.dungeonMgr.data.AddListener("Dungeon", _ =>
        {
            if (!IsClose) ShowMaps();
        }, false);
    }

    public override void Open(WindowData? data)
    {
        UIManager.Inst.CloseWindow(Windows.Main);
        title.Sprite = AnalysisInTranslate.GetResourceObj(Title) as Sprite;
        title.SetNativeSize();
        base.Open(data);
        ShowMaps();
        pageList.MoveToItemByIndex(0);
        ani.PlayAll();
    }

    public override void Close()
    {
        StopAllCountDowns();
        base.Close();
    }

    private void ShowMaps()
    {
        StopAllCountDowns();
        pageList.Data(Maps.Count, DungeonMgr.itemUrl, ShowMap);
        pageList.UpdateList();
    }

    private void ShowMap(int row, Node cell)
    {
        DungeonInfo map = Maps[row];
        Copyattribute looks = DungeonMgr.AttributesOrUnknown(map.IDChild);
        cell.Find<Image>("background")!.Sprite = AnalysisInTranslate.GetResourceObj(looks.UiResourceId) as Sprite;
        cell.Find<Image>("title/logo")!.Sprite = AnalysisInTranslate.GetResourceObj(looks.LogoResourceId) as Sprite;
        ShowWords(cell.Find<Image>("title/name")!, looks.TTranslateId);
        ShowWords(cell.Find<Image>("background/instance/text")!, looks.Translatetxt);
        cell.Find("chosen")!.Active = cell.Find("tick")!.Active = map.id == Hub.dungeonMgr.mapID;
        cell.Find("background/showTime")!.Active = map.stopTime != 0;
        if (map.stopTime != 0) CountDown(row, map, looks.CopyType, cell.Find<Text>("background/showTime/hint")!);
        cell.Get<IButton>()!.onClick.SetListener(() => Choose(looks.CopyType, map.id));
    }

    private static void ShowWords(Image image, int picture)
    {
        image.Sprite = AnalysisInTranslate.GetResourceObj(picture) as Sprite;
        image.SetNativeSize();
    }

    private void CountDown(int row, DungeonInfo map, int kind, Text hint)
    {
        StopCountDown(row);
        countDown[row] = new Countdown();
        countDown[row].Start(map.stopTime - Hub.mUserInfo.GetStampServerTime(), left =>
            hint.text = AnalysisInTranslate.GetTableInTranslate(kind == Announced ? OpensIn : EndsIn) + TimeLeft.Tell(left, timeWords));
    }

    private void StopCountDown(int row)
    {
        if (countDown.Remove(row, out Countdown? running)) running.Stop();
    }

    private void StopAllCountDowns()
    {
        foreach (int row in countDown.Keys.ToArray()) StopCountDown(row);
    }

    private void Choose(int kind, int map)
    {
        switch (kind)
        {
            case Training:
                UIManager.Inst.ShowWindow((int)Windows.NoviceGuide, UILayer.Bottom);
                Close();
                break;
            case Announced:
                Popups.Toast(NotOpenYet);
                break;
            case Battle:
                // The main scene follows when the server says so.
                Hub.dungeonMgr.MapChanged(map);
                UIManager.Inst.ShowWindow((int)Windows.Main, UILayer.Bottom);
                Close();
                break;
        }
    }
}
