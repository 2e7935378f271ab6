using System.Globalization;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The page with the player's name and how his battles went.</summary>
public sealed class SubWindow_Personal(Node transform) : SubWindow(transform)
{
    private const string Never = "--";

    [TransformPath("framePortrait_Button")] private readonly IButton portrait = null!;
    [TransformPath("framePortrait_Button/head_img")] private readonly Image head_img = null!;
    [TransformPath("framePortrait_Button/headPortrait_img")] private readonly Image headPortrait_img = null!;
    [TransformPath("name_Button")] private readonly IButton name_Button = null!;
    [TransformPath("name_Button/name_Text")] private readonly Text name_Text = null!;
    [TransformPath("id_Button/id_Text")] private readonly Text id_Text = null!;
    [TransformPath("idCopyButton")] private readonly IButton idCopyBut = null!;
    [TransformPath("particularsButton")] private readonly IButton particularsButton = null!;

    private static readonly string[] rows =
        ["hintTrophy", "hintMapWin", "hintSoloWinRate", "hintMvp", "hintTwoKill", "hintThreeKill", "hintScrimmageWin", "hintHarmInBoss", "hintHarmRanking"];

    public Action? OnRename { get; init; }

    public Action? OnPortrait { get; init; }

    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    public override void Init()
    {
        base.Init();
        portrait.onClick.AddListener(() => OnPortrait?.Invoke());
        name_Button.onClick.AddListener(() => OnRename?.Invoke());
        idCopyBut.onClick.AddListener(() =>
        {
            Clipboard.Text = Hub.personalDateMgr.personalDateInfo.accounts.TrimStart('#');
            Popups.Toast(MainSceneConst.Copied);
        });
        particularsButton.onClick.AddListener(() => Hub.combatLogMgr.DataInfo());
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        ShowPlayer();
        string[] values = ValuesOf(Hub.personalDateMgr.personalDateInfo);
        for (int i = 0; i < rows.Length; i++) Transform.Find<Text>(rows[i] + "/Date_Text")!.text = values[i];
    }

    public void ShowPlayer()
    {
        PersonalDateInfo profile = Hub.personalDateMgr.personalDateInfo;
        (name_Text.text, id_Text.text) = (Hub.mUserInfo.Nickname, profile.accounts);
        head_img.Sprite = AnalysisInTranslate.GetPlayerHeadSprite(profile.headAt);
        headPortrait_img.Sprite = AnalysisInTranslate.GetPictureFrameSprite(profile.frameAt);
    }

    /// <summary>In the order of the rows.</summary>
    private static string[] ValuesOf(PersonalDateInfo profile) =>
    [
        profile.trophy.ToString("N0"), Rate(profile.mapWin, profile.mapNumber), Rate(profile.soloWinRate, profile.soloNumber),
        profile.mvp.ToString(), profile.twoKill.ToString(), profile.threeKill.ToString(),
        profile.MapWin == 0 ? Never : profile.MapWin + "%", OrNever(profile.scrimmageWin), OrNever(profile.harmInBoss),
    ];

    private static string Rate(float percent, int games) => games == 0 ? "100%" : percent.ToString("0.##", CultureInfo.InvariantCulture) + "%";

    private static string OrNever(int count) => count == 0 ? Never : count.ToString("N0");
}
