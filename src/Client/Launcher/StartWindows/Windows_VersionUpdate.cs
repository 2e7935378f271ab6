using System.Globalization;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The first thing a player sees: the name of the game, a bar, and what is being done.</summary>
[M_UIAttribute(0, TemplatePath)]
public sealed class Windows_VersionUpdate(string resourcePath) : M_AWindow(resourcePath)
{
    public const string TemplatePath = "UI/Window_VersionUpdate", Loading = "Loading";

    [M_TransformPath("txt_Loading")] private readonly Text _updatText = null!;
    [M_TransformPath("txt_LoadingPersent")] private readonly Text _loadingPersent = null!;
    [M_TransformPath("txt_LoadingWord")] private readonly Text _txt_LoadingWord = null!;
    [M_TransformPath("CompanylogoChinese")] private readonly Image _chineseLogo = null!;
    [M_TransformPath("CompanylogoEnglish")] private readonly Image _englishLogo = null!;
    [M_TransformPath("txt_VersionInfo")] private readonly Text _txt_VersionInfo = null!;
    [M_TransformPath("scrollbg")] private readonly Image _scrollbg = null!;
    [M_TransformPath("scrollbg/scrollbar")] private readonly Slider _updateImage = null!;

    public override void Init()
    {
        base.Init();
        _scrollbg.Node.Active = false;
        _updatText.Node.Active = false;
        DataListenerService service = DataListenerServer.Create(Loading);
        service.AddData(Loading);
        service.AddListener(Loading, value =>
        {
            if (value is List<float> { Count: 2 } files) ChangeSizeValue(files[0], files[1]);
        }, false);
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
        _scrollbg.Node.Active = false;
        base.Close();
    }

    public void ChangeSizeValue(float cur, float all)
    {
        if (all > 0 && !_updatText.Node.Active)
        {
            _updatText.Node.Active = true;
            _scrollbg.Node.Active = true;
        }
        float share = all > 0 ? cur / all : 0;
        _updatText.text = string.Create(CultureInfo.InvariantCulture, $"{cur}/{all}");
        _loadingPersent.text = string.Create(CultureInfo.InvariantCulture, $" {Math.Round((double)share, 4) * 100:0.##} %");
        _updateImage.Value = share;
        ShowPlatform();
        _txt_LoadingWord.text = _englishLogo.Node.Active ? VersionUpdateConst.DownLoadTipEnglish : VersionUpdateConst.DownLoadTipChinese;
    }

    public void SuAPPResInfo(double ResVersion, double CodeVersion, double DBVersion) =>
        _txt_VersionInfo.text = string.Create(CultureInfo.InvariantCulture,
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
