/*
 * SetKillBroadcastInfo fills a banner that the caller owns, and does not show or hide it. It first
 * settles picture, name and camp of the killer, then lets SetPlayerInfo fill both sides in the
 * same way, and ends with the word and the style. Camps are taken as the colours to show, so a
 * caller who wants the viewer's side in blue has to translate them beforehand. The only state kept
 * here is ChosenStyle, which is asked anew for each banner that leaves the style open.
 */
using System.Numerics;
using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Fills the kill banner: in the battle, and as a sample in the profile window.</summary>
public sealed class killBroadcastMgr
{
    /// <summary>
    /// Asks for the player's chosen style instead of naming a row.
    /// </summary>
    private const int OwnStyle = -1;
    private const int Blue = (int)ECamp.EBlue, Red = (int)ECamp.ERed;

    private static readonly Color _blueName = Color.FromRgb(0x8EB9FF), _redName = Color.FromRgb(0xFF8181);

    /// <summary>The style that the player has chosen; known once there is a lobby.</summary>
    public static Func<int>? ChosenStyle { get; set; }

    /// <param name="leftID">The killer: a hero, or with <paramref name="isMonster"/> a row of the monsters.</param>
    /// <param name="leftCamp">1 is shown in blue, everything else in red.</param>
    public static void SetKillBroadcastInfo(Node go, EKillBroadcastType type, int styleID, int leftID, string leftName, int leftCamp,
        int rightID, string rightName, int rightCamp, bool isMonster)
    {
        string? leftPath = ChooseHeroMgr.GetHeroIcon(leftID, EHeroIconType.IconRound);
        if (isMonster)
        {
            // For a monster the id belongs to another table, so the hero picture looked up above
            // is replaced. Without a row the name that was passed in stays.
            Monsterattribute? monster = SqliteHelper.DB.FindRow<Monsterattribute>(leftID);
            leftPath = monster is null ? "" : AnalysisInTranslate.GetResourcePath(monster.IconResource);
            if (monster is not null) leftName = AnalysisInTranslate.GetTableInTranslate(monster.Name);
            // A monster takes the colour opposite to its victim's: a blue victim gives a red
            // killer. The camp passed in for it is not used.
            leftCamp = rightCamp == Blue ? Red : Blue;
        }
        Node panel = go.Need("panel");
        // The band is made for a blue killer.
        panel.Need("img_KillBg").LocalScale = new Vector3(leftCamp == Blue ? 1 : -1, 1, 1);
        SetPlayerInfo(panel.Need("ctrl_Player1"), leftPath, leftName, leftCamp);
        SetPlayerInfo(panel.Need("ctrl_Player2"), ChooseHeroMgr.GetHeroIcon(rightID, EHeroIconType.IconRound), rightName, rightCamp);
        SetWord(panel.Need<Image>("img_Word"), type);
        // With -1 and nobody to ask, -1 itself goes on to SetStyle, which changes nothing if there
        // is no such row.
        SetStyle(panel, styleID == OwnStyle ? ChosenStyle?.Invoke() ?? OwnStyle : styleID);
    }

    public static void SetPlayerInfo(Node go, string? path, string? name, int camp)
    {
        bool isBlue = camp == Blue;
        Image ground = go.Need<Image>("img_KillHead");
        // A portrait that fails to load is replaced by the neutral one, so the face of the banner
        // before does not stay.
        ground.Need<Image>("img_Hero").Sprite = BResources.Load<Sprite>(path) ?? BResources.Load<Sprite>(KillBroadcastConst.neutralIcon);
        ground.Sprite = BResources.Load<Sprite>(isBlue ? KillBroadcastConst.head_001 : KillBroadcastConst.head_003);
        ground.Need<Image>("img_Frame").Sprite = BResources.Load<Sprite>(isBlue ? KillBroadcastConst.head_002 : KillBroadcastConst.head_004);
        Text label = go.Need<Text>("txt_Name");
        // Escaped, so that tags in a nickname are shown as text and not read as markup.
        label.text = Markup.Escape(name ?? "");
        label.Color = isBlue ? _blueName : _redName;
    }

    private static void SetWord(Image word, EKillBroadcastType type)
    {
        // The type's number is itself the id of the picture. If none is found the former word
        // stays, and if it is the same one there is nothing to resize.
        if (AnalysisInTranslate.GetResourceObj((int)type) is not Sprite sprite || sprite == word.Sprite) return;
        word.Sprite = sprite;
        word.SetNativeSize();
    }

    private static void SetStyle(Node panel, int style)
    {
        if (SqliteHelper.DB.FindRow<Ingameperformance>(style) is not { } row) return;
        // This is the image that is mirrored for a red killer; the style changes only its picture,
        // not its scale.
        panel.Need<Image>("img_KillBg").Sprite = AnalysisInTranslate.GetResourceObj(row.PictureResoure) as Sprite;
        panel.Need<Image>("img_Bottom").Sprite = BResources.Load<Sprite>(KillBroadcastConst.blue_001);
    }
}
