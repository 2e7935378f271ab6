using System.Globalization;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The first thing a player sees: the name of the game, a bar, and what is being done.</summary>
[M_UIAttribute(0, TemplatePath)]
public sealed partial class Windows_VersionUpdate(string resourcePath) : M_AWindow(resourcePath)
{
    public const string TemplatePath = "UI/Window_VersionUpdate";

    [M_TransformPath("txt_Loading")] private readonly Text _updateText = null!;
    [M_TransformPath("txt_LoadingPersent")] private readonly Text _loadingPercent = null!;
    [M_TransformPath("txt_LoadingWord")] private readonly Text _loadingWordText = null!;
    [M_TransformPath("CompanylogoChinese")] private readonly Image _chineseLogo = null!;
    [M_TransformPath("CompanylogoEnglish")] private readonly Image _englishLogo = null!;
    [M_TransformPath("txt_VersionInfo")] private readonly Text _versionInfoText = null!;
    [M_TransformPath("scrollbg")] private readonly Image _scrollBackground = null!;
    [M_TransformPath("scrollbg/scrollbar")] private readonly Slider _progressBar = null!;

    /// <summary>How far an update has come.</summary>
    public static LobbySignal<(float Done, float All)> FilesLoaded { get; } = new();

    public override void Init()
    {
        base.Init();
        _scrollBackground.Node.Active = false;
        _updateText.Node.Active = false;
        FilesLoaded.AddListener(files => ChangeSizeValue(files.Done, files.All));
    }

    public override void Open(M_WindowData? data)
    {
        base.Open(data);
        BDebug.Log("//?Open", LogType.UI);
        VersionContorller.OnServerVersionConfigDownComponlete = SuAPPResInfo;
        ShowPlatform();
    }

    public override void Close()
    {
        _scrollBackground.Node.Active = false;
        base.Close();
    }

    public void ChangeSizeValue(float cur, float all)
    {
        if (all > 0 && !_updateText.Node.Active)
        {
            _updateText.Node.Active = true;
            _scrollBackground.Node.Active = true;
        }
        float share = all > 0 ? cur / all : 0;
        _updateText.text = string.Create(CultureInfo.InvariantCulture, $"{cur}/{all}");
        _loadingPercent.text = string.Create(CultureInfo.InvariantCulture, $" {Math.Round((double)share, 4) * 100:0.##} %");
        _progressBar.Value = share;
        ShowPlatform();
        _loadingWordText.text = _englishLogo.Node.Active ? VersionUpdateConst.DownLoadTipEnglish : VersionUpdateConst.DownLoadTipChinese;
    }

    public void SuAPPResInfo(double ResVersion, double CodeVersion, double DBVersion) =>
        _versionInfoText.text = string.Create(CultureInfo.InvariantCulture,
            $"ResV: <color=#87FF95>{ResVersion}</color>  CodeV: <color=#87FF95>{CodeVersion}</color>   DBV: <color=#87FF95>{DBVersion}</color>");

    /// <summary>A platform of one language has its name; elsewhere the player's language decides.</summary>
    private void ShowPlatform()
    {
        Config? config = Scenes.Find<Config>("QNFrame");
        EGamePlatform? platform = config?.gamePlatform;
        bool isEnglish = platform == EGamePlatform.Google
            || (platform != EGamePlatform.QRTW && config?.defultLanguage == EDefaultLanguage.English);
        _chineseLogo.Node.Active = !isEnglish;
        _englishLogo.Node.Active = isEnglish;
    }
}
