/*
 * Shows who the player is and a column of battle figures, all read from the profile when the page
 * opens. ShowPlayer draws the name, code and portrait and can be called alone; Open adds the hero
 * and the figures. Renaming and choosing a portrait are left to the owner, through OnRename and
 * OnPortrait.
 */
using System.Globalization;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The page with the player's name and how his battles went.</summary>
public sealed class SubWindow_Personal(Node transform) : SubWindow(transform)
{
    private const string Never = "--";

    [TransformPath("framePortrait_Button")] private readonly IButton _portrait = null!;
    [TransformPath("framePortrait_Button/head_img")] private readonly Image _headImage = null!;
    [TransformPath("framePortrait_Button/headPortrait_img")] private readonly Image _portraitImage = null!;
    [TransformPath("hero/figure")] private readonly Image _hero = null!;
    [TransformPath("name_Button")] private readonly IButton _nameButton = null!;
    [TransformPath("name_Button/name_Text")] private readonly Text _nameText = null!;
    [TransformPath("id_Button/id_Text")] private readonly Text _idText = null!;
    [TransformPath("idCopyButton")] private readonly IButton _copyIdButton = null!;
    [TransformPath("particularsButton")] private readonly IButton _particularsButton = null!;

    /// <summary>
    /// Node names, paired by place with the results of ValuesOf, not by name: the seventh row takes
    /// MapWin, the eighth scrimmageWin and the ninth harmInBoss. A row added here needs a value at
    /// the same place there, or Open runs past the end of the values.
    /// </summary>
    private static readonly string[] _rows =
        ["hintTrophy", "hintMapWin", "hintSoloWinRate", "hintMvp", "hintTwoKill", "hintThreeKill", "hintScrimmageWin", "hintHarmInBoss", "hintHarmRanking"];

    public Action? OnRename { get; init; }

    public Action? OnPortrait { get; init; }

    public override void Init()
    {
        base.Init();
        _portrait.onClick.AddListener(() => OnPortrait?.Invoke());
        _nameButton.onClick.AddListener(() => OnRename?.Invoke());
        _copyIdButton.onClick.AddListener(() =>
        {
            // Copies the bare code: "#AB12" becomes "AB12".
            Clipboard.Text = Hub.personalDateMgr.personalDateInfo.accounts.TrimStart('#');
            Popups.Toast(FriendConst.Copied, InterfaceSound.Notice);
        });
        _particularsButton.onClick.AddListener(() => Hub.combatLogMgr.DataInfo());
    }

    public override void Open(WindowData? data)
    {
        base.Open(data);
        ShowPlayer();
        _hero.Sprite = Hub.ChooseHeroData.HeroFigure(Hub.ChooseHeroData.m_HeroID);
        string[] values = ValuesOf(Hub.personalDateMgr.personalDateInfo);
        for (int i = 0; i < _rows.Length; i++) Transform.Need<Text>(_rows[i] + "/Date_Text").text = values[i];
    }

    /// <summary>
    /// Public so that the name can be redrawn after a renaming while the page stays open. The
    /// nickname is free text, so it is escaped; otherwise markup in it would be taken as
    /// formatting. The portrait and its frame are drawn here from the ids in use.
    /// </summary>
    public void ShowPlayer()
    {
        PersonalDateInfo profile = Hub.personalDateMgr.personalDateInfo;
        (_nameText.text, _idText.text) = (Markup.Escape(Hub.mUserInfo.Nickname), profile.accounts);
        _headImage.Sprite = AnalysisInTranslate.GetPlayerHeadSprite(profile.headAt);
        _portraitImage.Sprite = AnalysisInTranslate.GetPictureFrameSprite(profile.frameAt);
    }

    /// <summary>In the order of the rows.</summary>
    private static string[] ValuesOf(PersonalDateInfo profile) =>
    [
        profile.trophy.ToString("N0"), Rate(profile.mapWin, profile.mapNumber), Rate(profile.soloWinRate, profile.soloNumber),
        profile.mvp.ToString(), profile.twoKill.ToString(), profile.threeKill.ToString(),
        OrNever(profile.MapWin), OrNever(profile.scrimmageWin), OrNever(profile.harmInBoss),
    ];

    /// <summary>
    /// At most two decimals, with a point whatever the language of the system: 57.988 becomes
    /// "57.99%" and 50 becomes "50%".
    /// </summary>
    private static string Rate(float percent, int games) => games == 0 ? "100%" : percent.ToString("0.##", CultureInfo.InvariantCulture) + "%";

    /// <summary>
    /// 0 becomes "--"; other counts get the group separators of the current culture, such as
    /// "1,200" in English.
    /// </summary>
    private static string OrNever(int count) => count == 0 ? Never : count.ToString("N0");
}
