/*
 * Shows the days of the daily draw as a row of places, with a bar for the progress and a button
 * for today's draw. OpenUI paints all this from the record. The button sends the request through
 * the manager, and the callback paints the page again before it refreshes the window's tabs.
 */
using Valley.Engine;

namespace Valley.Client;

/// <summary>One draw a day; every day drawn brings another charm.</summary>
public sealed class Subwindow_DailyLuck(Node transform, Window_CommonActivity mainWindow) : ActivityPage<ClientDailyLuck>(transform, mainWindow)
{
    /// <summary>How clear a charm is whose day is still to come.</summary>
    private const float ToCome = 0.75f;

    [TransformPath("luckyDraw")] private readonly Node _luckyDraw = null!;
    [TransformPath("choujiang")] private readonly IButton _drawButton = null!;
    [TransformPath("yichoujiang")] private readonly Node _drawnMark = null!;
    [TransformPath("Slider")] private readonly Slider _slider = null!;
    [TransformPath("Slider/txt_Num")] private readonly Text _numText = null!;

    public override void Init()
    {
        base.Init();
        _drawButton.onClick.AddListener(() => m_Mgr.ReqDailyLuckAward(activityID, () =>
        {
            OpenUI();
            UpdateRemain();
        }));
    }

    protected override void OpenUI()
    {
        for (int day = 0; day < _luckyDraw.Children.Count; day++)
        {
            Node place = _luckyDraw.Children[day];
            place.Active = day < info.maxNum;
            place.Need<Text>("txt_Day").text = (day + 1).ToString();
            // The index num is the next day to draw: with num at 3 and a draw open, places 0 to 2
            // are checked and place 3 is today. Once CanDraw is false, no place is marked.
            bool isToday = day == info.num && info.CanDraw;
            place.Need("today").Active = isToday;
            place.Need("check").Active = day < info.num;
            place.Need<Image>("charm").Color = Color.White.WithAlpha(day < info.num || isToday ? 1 : ToCome);
        }
        // Without the cast, whole numbers would divide to 0 until the last day.
        _slider.Value = (float)info.num / info.maxNum;
        _numText.text = $"{info.num}/{info.maxNum}";
        _drawButton.Node.Active = info.CanDraw;
        _drawnMark.Active = !info.CanDraw;
    }
}
