/*
 * Fills the left and right halves of the duel display from the core's heroes and round scores.
 * FindHeads must run before the others, as it sets the fields they use. Left and right follow the
 * player's side, not blue and red, so each update first asks Sides which camp is his own.
 */
using Valley.Battle;
using Valley.BattleView;
using Valley.Engine;

namespace Valley.Client;

/// <summary>The two heroes and their rounds: one's own at the left.</summary>
public sealed partial class Panel_Mode1v1
{
    private const string BlueFrame = "Img/Dynamic_MobaBattle/kill_head_001";
    private const string BlueHeadFrame = "Img/Dynamic_MobaBattle/kill_head_002";
    private const string RedFrame = "Img/Dynamic_MobaBattle/kill_head_003";
    private const string RedHeadFrame = "Img/Dynamic_MobaBattle/kill_head_004";

    /// <summary>
    /// Indexed by the rounds won, from 0 to 2.
    /// </summary>
    private static readonly string[] _scores =
    [
        "Img/Dynamic_MobaBattle/proficiency_06_1", "Img/Dynamic_MobaBattle/proficiency_06_2", "Img/Dynamic_MobaBattle/proficiency_06_3",
    ];

    private LifeBar _leftLife = null!, _rightLife = null!;
    private Node _leftHead = null!, _rightHead = null!, _fallen = null!;
    private Image _leftScoreImage = null!, _rightScoreImage = null!;

    private void FindHeads(Node middle)
    {
        _leftHead = middle.Need("LeftHead");
        _rightHead = middle.Need("RightHead");
        _leftLife = new LifeBar(middle.Need<Slider>("LeftLife"));
        _rightLife = new LifeBar(middle.Need<Slider>("RightLife"));
        _leftScoreImage = middle.Need<Image>("LeftScore/img_icon");
        _rightScoreImage = middle.Need<Image>("RightScore/img_icon");
    }

    private void UpdateHeadUI()
    {
        // Without a core there is nothing to draw. Running this again is harmless to the life
        // bars, because Follow drops its old listeners before adding new ones.
        foreach (HeroEntity hero in _core?.GetAllHeroes ?? [])
        {
            bool isOwn = Sides.IsOwn(hero.Camp);
            Node head = isOwn ? _leftHead : _rightHead;
            (isOwn ? _leftLife : _rightLife).Follow(hero);
            SetPicture(head, "mask_head/img_head", ChooseHeroMgr.GetHeroIcon(hero.TemplateId, EHeroIconType.IconRound));
            SetPicture(head, "img_frame1", isOwn ? BlueFrame : RedFrame);
            SetPicture(head, "img_frame2", isOwn ? BlueHeadFrame : RedHeadFrame);
        }
    }

    private static void SetPicture(Node head, string image, string? path) => head.Need<Image>(image).Sprite = BResources.Load<Sprite>(path);

    private void ShowFallen()
    {
        // If both have fallen, only the one outside the winning camp is shown; if nobody has, the
        // picture stays as it was.
        if (_core!.GetAllHeroes.Find(hero => hero.IsDie && (int)hero.Camp != _core.GetWinCamp) is not { } hero) return;
        // The camp passed on stands for the player's view: his own hero counts as blue even when
        // he plays red.
        killBroadcastMgr.SetPlayerInfo(_fallen, ChooseHeroMgr.GetHeroIcon(hero.TemplateId, EHeroIconType.IconRound), hero.NickName,
            (int)(Sides.IsOwn(hero.Camp) ? ECamp.EBlue : ECamp.ERed));
        _fallen.Active = true;
    }

    private void UpdateScore()
    {
        int blue = _core!.GetBlueWinRound, red = _core.GetRedWinRound;
        bool isBlue = Sides.IsOwn(ECamp.EBlue);
        // For a red player with blue at 2 and red at 1, the left shows 1 and the right 2.
        UpdateCampScore(_leftScoreImage, isBlue ? blue : red);
        UpdateCampScore(_rightScoreImage, isBlue ? red : blue);
    }

    private static void UpdateCampScore(Image icon, int score)
    {
        // A score beyond the last picture leaves the icon unchanged.
        if (score < _scores.Length) icon.Sprite = BResources.Load<Sprite>(_scores[score]);
    }
}
