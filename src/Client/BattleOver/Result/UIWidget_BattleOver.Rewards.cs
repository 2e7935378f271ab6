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

    [TransformPath("subWinPodium/podiumUInear/lvplane/trophytex")] private readonly Text trophytex = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/trophytex/trophyAddtex")] private readonly Text trophyAddtex = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/expSlider")] private readonly Slider expSlider = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/expSlider/expAddTex")] private readonly Text expAddTex = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/expSlider/txt_addExp")] private readonly Text txt_addExp = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/img_hero")] private readonly Image img_hero = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/sld_pro")] private readonly Slider sld_pro = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/sld_pro/txt_value")] private readonly Text txt_value = null!;
    [TransformPath("subWinPodium/podiumUInear/lvplane/sld_pro/txt_addValue")] private readonly Text txt_addValue = null!;

    private readonly List<Tween> tweenerArr = [];
    private GainBar? passBar, masteryBar;

    private void OpenExpPlane()
    {
        (podiumUIfar.Active, podiumUInear.Active) = (false, true);
        anim_OpenNear.PlayAll();
        GrowOwnSide();
        if (myData is null) return;
        ShowTrophies(myData.AddScore);
        ShowPass(myData.AddMinerExp);
        ShowMastery(myData.PlayerInfoData.HeroId, myData.AddHeroExp);
    }

    private void CloseRewards()
    {
        foreach (Tween tween in tweenerArr) tween.Kill();
        tweenerArr.Clear();
        passBar?.Kill();
        masteryBar?.Kill();
    }

    private void GrowOwnSide()
    {
        const float seconds = BattleOverConst.animTweenTime;
        tweenerArr.Add(mask.SizeTo(new Vector2(MoreThanTheScreen, 0), seconds));
        tweenerArr.Add(team1.Rect.MoveAnchoredXTo(OthersX, SlideSeconds));
        tweenerArr.Add(team0.Rect.MoveAnchoredXTo(TeamX, seconds));
        float[] look = BattleOverConst.teamDisplayScaleInfo[Math.Clamp(OwnTeam.Count, 1, 3) - 1];
        team0.Spacing = look[0];
        for (int i = 0; i < OwnTeam.Count && i + 1 < look.Length; i++)
        {
            ResultRow row = playerGOList[0][i];
            tweenerArr.Add(Tweens.To(row.Root, () => row.Scale, scale => row.Scale = scale, look[i + 1], seconds));
            if (OwnTeam.Count == 3 && OwnTeam[i] != myData) tweenerArr.Add(row.Hero.FadeTo(Faded, seconds));
        }
    }

    private void ShowTrophies(int gain)
    {
        int now = Hub.personalDateMgr.personalDateInfo.seasonTrophy, shown = now - gain;
        trophytex.text = shown.ToString("N0");
        trophyAddtex.text = gain >= 0 ? $"+{gain}" : gain.ToString();
        tweenerArr.Add(Tweens.To(trophytex, () => shown, value => trophytex.text = (shown = value).ToString("N0"), now, BattleOverConst.animTweenTime));
    }

    private void ShowPass(int gain)
    {
        ZhanLingDateInfo pass = Hub.zhanLingMgr.zhanLingDate;
        List<Minerreward> levels = SqliteHelper.DB.GetTable<Minerreward>();
        txt_addExp.text = $"+{gain}";
        passBar ??= new GainBar(expSlider, expAddTex);
        passBar.Play(GainWalk.BackFrom(pass.lv, pass.lvAt, gain, level => levels.Find(row => row.KgLevel == level)?.KgExp));
    }

    private void ShowMastery(int hero, int gain)
    {
        img_hero.Sprite = ChooseHeroMgr.HeroPicture(hero);
        txt_addValue.text = $"+{gain}";
        masteryBar ??= new GainBar(sld_pro, txt_value);
        masteryBar.Play(GainWalk.UpTo(Hub.ChooseHeroData.GetHeroInfoByID(hero).proficiency, gain, [.. HeroClientInfo.Steps()]));
    }
}
