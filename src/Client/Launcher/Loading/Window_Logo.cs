using System.Collections;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The first window of the game: tips turn on it while all other windows and widgets load behind it.</summary>
[UI(Windows.Logo, "Windows/Loading/Window_Loading")]
public sealed partial class Window_Logo(string path) : AWindow(path)
{
    public const string OnLoadWindows = "OnLoadWindows", OnLoadBattles = "OnLoadBattles";

    private const int LogoPicture = 30807034;
    private const int IntervalRow = 52;
    private const float SecondsUntilFirstTip = 0.03f, SecondsAtFull = 0.5f;

    [TransformPath("Image")] private readonly Image _logo = null!;
    [TransformPath("tx_loading")] private readonly Text _loadingText = null!;
    [TransformPath("tx_title")] private readonly Text _titleText = null!;
    [TransformPath("tx_intro")] private readonly Text _introText = null!;
    [TransformPath("img_Slider")] private readonly Slider _slider = null!;

    private readonly RoutineSlot _tips = new();
    private int _loadedCount, _count, _nameIndex;

    public override void Init()
    {
        base.Init();
        RegisterAction(OnLoadWindows, _ => LoadWindows());
        RegisterAction(OnLoadBattles, TakeBattleProgress);
        _count = WindowsToLoad.Count;
        _loadingText.text = "0%";
        AnalysisInTranslate.SetText(_titleText, LogoConst.logo);
    }

    public override void Open(WindowData? data)
    {
        _slider.Value = 0;
        // At once: for a moment the name would stand there in the other language.
        ShowLogo();
        base.Open(data);
        IEnumeratorTool.WaitingForExec(SecondsUntilFirstTip, ShowTip);
        if (Scenes.Find<Camera>("UICamera") is { } camera) camera.ClearColor = null;
        BDebug.Log("---------------------------打开Logo", LogType.UI);
    }

    public override void Close()
    {
        _tips.Stop();
        base.Close();
    }

    public override void Destroy()
    {
        _tips.Stop();
        base.Destroy();
    }

    public void SetSliderValue()
    {
        float share = _count > 0 ? (float)_loadedCount / _count : 1;
        _loadingText.text = $"{(int)(share * 100)}%";
        _slider.Value = share;
    }

    private IEnumerator TurnTips()
    {
        while (true)
        {
            Common interval = SqliteHelper.DB.GetTableRuntime().Where("id = {0}", IntervalRow).ToSearch<Common>("*").First();
            yield return Wait.RealSeconds((float)interval.Value);
            _nameIndex = (_nameIndex + 1) % LogoConst.logotips.Length;
            ShowTip();
        }
    }

    private void ShowLogo()
    {
        _logo.Sprite = AnalysisInTranslate.GetResourceObj(LogoPicture) as Sprite;
        _logo.SetNativeSize();
    }

    /// <summary>The language that the player has chosen is known only after the window has opened.</summary>
    private void ShowTip()
    {
        ShowLogo();
        AnalysisInTranslate.SetText(_titleText, LogoConst.logo);
        AnalysisInTranslate.SetText(_introText, LogoConst.logotips[_nameIndex]);
    }
}
