/*
 * Shows the second stage of the result, which the confirm button opens. OpenExpPlane changes the
 * panels, GrowOwnSide spreads the player's side over the screen, and trophies, pass and mastery
 * run to their new values. The stored values are taken as those after the battle, so each start is
 * worked back from the gain. GrowOwnSide starts from the layout that ShowBackground and
 * UpdatePlayerInfo have made. Running tweens are held in _tweens or in a GainBar, so that
 * CloseRewards can stop them.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>What the battle has brought. The player's side grows over the screen, the other one slides away.</summary>
public sealed partial class UIWidget_BattleOver
{
    private const float SlideSeconds = 0.2f;
    private const float TeamX = 862, OthersX = 1061, MoreThanTheScreen = 300;
    private const float Faded = 0.5f;

    /// <summary>The middle of the panel, from the left: the wreath goes there, out of the way of the large hero's staff.</summary>
    private const float PanelMiddle = 440;

    private const float LeftEdge = 0;

    private static readonly Color _good = Color.FromRgb(0x7FEA9B), _bad = Color.FromRgb(0xFF7A70), _nothing = Color.FromRgb(0x8D9BD0);

    [TransformPath("subWinPodium/podiumUInear/lvplane/trophytex")] private readonly Text _trophyText = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/trophytex/trophyAddtex")] private readonly Text _trophyAddedText = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/txt_addGold")] private readonly Text _addGoldText = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/expSlider")] private readonly Slider _expSlider = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/expSlider/expAddTex")] private readonly Text _experienceText = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/expSlider/txt_addExp")] private readonly Text _addExpText = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/img_hero")] private readonly Image _heroImage = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/sld_pro")] private readonly Slider _progressSlider = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/sld_pro/txt_value")] private readonly Text _valueText = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/sld_pro/txt_addValue")] private readonly Text _addValueText = null!;

    private readonly List<Tween> _tweens = [];
    private GainBar? _passBar, _masteryBar;

    private void OpenExpPlane()
    {
        (_farPodium.Active, _nearPodium.Active) = (false, true);
        _nearOpening.PlayAll();
        GrowOwnSide();
        // Without an entry for the player there is no gain to show, but the sides have moved all
        // the same.
        if (_myData is null) return;
        ShowTrophies(_myData.AddScore);
        _addGoldText.text = $"+{_myData.GoldCount:N0}";
        ShowPass(_myData.AddMinerExp);
        ShowMastery(_myData.PlayerInfoData.HeroId, _myData.AddHeroExp);
    }

    private void CloseRewards()
    {
        foreach (Tween tween in _tweens) tween.Kill();
        _tweens.Clear();
        // A GainBar starts a new tween for each level, so only the bar itself knows which one is
        // running.
        _passBar?.Kill();
        _masteryBar?.Kill();
    }

    private void GrowOwnSide()
    {
        // Once the mask's right anchor is at the full width, SizeDelta is the difference to that
        // width. Taking the old width minus the window's keeps the mask as it looks: 940 of 2000
        // gives -1060, from where it grows to 300 beyond the edge. Both values are worked out
        // before either is assigned, so _mask.Width is still the old one.
        const float seconds = BattleOverConst.animTweenTime;
        (_mask.AnchorMax, _mask.SizeDelta) = (Vector2.One, new Vector2(_mask.Width - Transform.Rect!.Width, 0));
        _tweens.Add(_mask.SizeTo(new Vector2(MoreThanTheScreen, 0), seconds));
        _tweens.Add(_team1.Rect.MoveAnchoredXTo(OthersX, SlideSeconds));
        _tweens.Add(_team0.Rect.MoveAnchoredXTo(TeamX, seconds));
        // The wreath hung at the seam and now hangs from the left edge. Seam plus offset keeps it
        // in place, 940 + 58 = 998 after a defeat, and the slide starts there.
        HangWreath(LeftEdge, _mask.Width + _resultImage.Rect.AnchoredPosition.X);
        _tweens.Add(_resultImage.Rect.MoveAnchoredXTo(PanelMiddle, seconds));
        // One line for each team size. Its first number is the spacing, the next are the scales of
        // the heroes in order. Clamping keeps the index valid for an empty team.
        float[] look = BattleOverConst.teamDisplayScaleInfo[Math.Clamp(OwnTeam.Count, 1, 3) - 1];
        _team0.Spacing = look[0];
        for (int i = 0; i < OwnTeam.Count && i + 1 < look.Length; i++)
        {
            ResultRow row = _playerGOList[0][i];
            _tweens.Add(Tweens.To(row.Root, () => row.Scale, scale => row.Scale = scale, look[i + 1], seconds));
            // Only in a team of three do the mates fade, which leaves the player in the middle
            // standing out.
            if (OwnTeam.Count == 3 && OwnTeam[i] != _myData) _tweens.Add(row.Hero.FadeTo(Faded, seconds));
        }
    }

    /// <summary>On what it belongs to, so that it stays there when the window gets another shape.</summary>
    private void HangWreath(float anchor, float x)
    {
        Rect wreath = _resultImage.Rect;
        wreath.AnchorMin = wreath.AnchorMax = new Vector2(anchor, 1);
        wreath.AnchoredPosition = wreath.AnchoredPosition with { X = x };
    }

    private void ShowTrophies(int gain)
    {
        // With 1200 trophies now and a gain of -30, the text starts at 1230 and counts down to
        // 1200.
        int now = Hub.personalDateMgr.personalDateInfo.seasonTrophy, shown = now - gain;
        _trophyText.text = shown.ToString("N0");
        _trophyAddedText.text = gain >= 0 ? $"+{gain}" : gain.ToString();
        _trophyAddedText.Color = gain switch { > 0 => _good, < 0 => _bad, _ => _nothing };
        _tweens.Add(Tweens.To(_trophyText, () => shown, value => _trophyText.text = (shown = value).ToString("N0"), now, BattleOverConst.animTweenTime));
    }

    private void ShowPass(int gain)
    {
        ZhanLingDateInfo pass = Hub.zhanLingMgr.zhanLingDate;
        List<Minerreward> levels = SqliteHelper.DB.GetTable<Minerreward>();
        _addExpText.text = $"+{gain}";
        _passBar ??= new GainBar(_expSlider, _experienceText);
        // lvAt counts within the level. Level 3 with 20 points and a gain of 50, where level 2
        // takes 100, starts at 70 of 100 and runs over into level 3. A level without a row gives
        // null, which ends the walk back.
        _passBar.Play(GainWalk.BackFrom(pass.lv, pass.lvAt, gain, level => levels.Find(row => row.KgLevel == level)?.KgExp));
    }

    private void ShowMastery(int hero, int gain)
    {
        _heroImage.Sprite = ChooseHeroMgr.HeroPicture(hero);
        _addValueText.text = $"+{gain}";
        _masteryBar ??= new GainBar(_progressSlider, _valueText);
        // Proficiency is a total over all levels, so UpTo finds the level first: 130 with steps of
        // 100 and 200 is 30 within the second.
        _masteryBar.Play(GainWalk.UpTo(Hub.ChooseHeroData.GetHeroInfoByID(hero).proficiency, gain, [.. HeroClientInfo.Steps()]));
    }
}
