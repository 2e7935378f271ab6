using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The two heroes and their rounds: one's own at the left.</summary>
public sealed partial class Panel_Mode1v1
{
    private const string PATH_BLUE_FRAME1 = "Img/Dynamic_MobaBattle/kill_head_001";
    private const string PATH_BLUE_FRAME2 = "Img/Dynamic_MobaBattle/kill_head_002";
    private const string PATH_RED_FRAME1 = "Img/Dynamic_MobaBattle/kill_head_003";
    private const string PATH_RED_FRAME2 = "Img/Dynamic_MobaBattle/kill_head_004";

    private static readonly string[] _scores =
    [
        "Img/Dynamic_MobaBattle/proficiency_06_1", "Img/Dynamic_MobaBattle/proficiency_06_2", "Img/Dynamic_MobaBattle/proficiency_06_3",
    ];

    private Node _leftHead = null!, _rightHead = null!;
    private Image _imgLeftScore = null!, _imgRightScore = null!;

    private void FindHeads(Node middle)
    {
        _leftHead = middle.Find("LeftHead")!;
        _rightHead = middle.Find("RightHead")!;
        _imgLeftScore = middle.Find<Image>("LeftScore/img_icon")!;
        _imgRightScore = middle.Find<Image>("RightScore/img_icon")!;
    }

    private void UpdateHeadUI()
    {
        foreach (HeroEntity hero in _cMode1v1GameCore?.GetAllHeroes ?? [])
        {
            bool isOwn = Sides.IsOwn(hero.Camp);
            Node head = isOwn ? _leftHead : _rightHead;
            SetPicture(head, "mask_head/img_head", ChooseHeroMgr.GetHeroIcon(hero.TemplateId, EHeroIconType.IconRound));
            SetPicture(head, "img_frame1", isOwn ? PATH_BLUE_FRAME1 : PATH_RED_FRAME1);
            SetPicture(head, "img_frame2", isOwn ? PATH_BLUE_FRAME2 : PATH_RED_FRAME2);
        }
    }

    private static void SetPicture(Node head, string image, string? path) => head.Find<Image>(image)!.Sprite = BResources.Load<Sprite>(path);

    private void UpdateScore()
    {
        int blue = _cMode1v1GameCore!.GetBlueWinRound, red = _cMode1v1GameCore.GetRedWinRound;
        bool isBlue = Sides.IsOwn(ECamp.EBlue);
        UpdateCampScore(_imgLeftScore, isBlue ? blue : red);
        UpdateCampScore(_imgRightScore, isBlue ? red : blue);
    }

    private static void UpdateCampScore(Image icon, int score)
    {
        if (score < _scores.Length) icon.Sprite = BResources.Load<Sprite>(_scores[score]);
    }
}
