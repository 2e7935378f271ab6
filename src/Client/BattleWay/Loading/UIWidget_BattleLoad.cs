using Valley.Engine;
using Valley.Foundation;
using static Valley.BattleView.ViewVectors;

namespace Valley.Client;

/// <summary>Leads from the lobby into a battle: both teams face each other while the field loads behind them.</summary>
[UIWidget(WidgetEnum.BattleLoad, "WidgetWindows/UIWidget_BattleLoad/UIWidget_BattleLoad")]
public sealed partial class UIWidget_BattleLoad(string path) : WidgetWindow(path)
{
    private const int LogoPicture = 30807034;

    /// <summary>It lasts until the battle's own music, and may stop anywhere.</summary>
    private const int Music = 5;
    private const float MusicFade = 1;

    [TransformPath("sub_LoadScene/Slider")] private readonly Slider _slider = null!;
    [TransformPath("sub_LoadScene/Slider/share")] private readonly Text _share = null!;
    [TransformPath("sub_LoadScene/ctrl_Left")] private readonly RowLayout _left = null!;
    [TransformPath("sub_LoadScene/ctrl_Right")] private readonly RowLayout _right = null!;
    [TransformPath("sub_LoadScene/versus")] private readonly Node _versus = null!;
    [TransformPath("valley")] private readonly Node _valley = null!;
    [TransformPath("logo")] private readonly Image _logo = null!;

    /// <summary>Code that is published after the program begins a battle in this way. The game itself asks <see cref="BattleWay.Begin"/>.</summary>
    public override void Show(object? data, Action? ok = null, Action? cancel = null)
    {
        if (data is BattleLoadData battle) Hub.battleWay.Begin(battle);
    }

    /// <summary>For a battle that has begun.</summary>
    public void Present(BattleLoadData battle)
    {
        ShowTeams(battle.CreateStart(Hub.mUserInfo.Uid));
        UpdateProgress(0);
        _logo.Sprite = AnalysisInTranslate.GetResourceObj(LogoPicture) as Sprite;
        _logo.SetNativeSize();
        base.Show(battle);
        AudioTool.PlayBGM(Music, fadeInValue: MusicFade, fadeOutValue: MusicFade);
    }

    public void UpdateProgress(int thousandths)
    {
        _slider.Value = thousandths * Thousandth;
        _share.text = $"{(int)(_slider.Share * 100)}%";
    }
}
