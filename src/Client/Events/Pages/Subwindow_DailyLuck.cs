using Valley.Engine;

namespace Valley.Client;

/// <summary>One draw a day; every day drawn lights another clover.</summary>
public sealed class Subwindow_DailyLuck(Node transform, Window_CommonActivity mainWindow) : ActivityPage<ClientDailyLuck>(transform, mainWindow)
{
    [TransformPath("luckyDraw")] private readonly Node luckyDraw = null!;
    [TransformPath("choujiang")] private readonly IButton choujiang = null!;
    [TransformPath("yichoujiang")] private readonly Node yichoujiang = null!;
    [TransformPath("Slider")] private readonly Slider slider = null!;
    [TransformPath("Slider/txt_Num")] private readonly Text txt_Num = null!;

    public override void Init()
    {
        base.Init();
        choujiang.onClick.AddListener(() => m_Mgr.ReqDailyLuckAward(activityID, () =>
        {
            OpenUI();
            UpdateRemain();
        }));
    }

    protected override void OpenUI()
    {
        for (int day = 0; day < luckyDraw.Children.Count; day++)
        {
            Node place = luckyDraw.Children[day];
            place.Active = day < info.maxNum;
            place.Find<Text>("txt_Day")!.text = (day + 1).ToString();
            place.Find("icon")!.Active = day < info.num;
            place.Find("today")!.Active = day == info.num && info.CanDraw;
        }
        slider.Value = (float)info.num / info.maxNum;
        txt_Num.text = $"{info.num}/{info.maxNum}";
        choujiang.Node.Active = info.CanDraw;
        yichoujiang.Active = !info.CanDraw;
    }
}
