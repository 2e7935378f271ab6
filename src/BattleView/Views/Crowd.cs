using Valley.Battle;
using Valley.Engine;

namespace Valley.BattleView;

/// <summary>Several heroes fight around the player's own: there he finds himself only if all that matters less holds back.</summary>
public sealed class Crowd
{
    private const int Fewest = 3, Near = 12000;

    private long _picture = -1;
    private bool _isHere;

    /// <summary>Everybody who asks within one picture gets the same answer.</summary>
    public static bool IsHere => MobaGameSys.instance.Part<Crowd>().IsHereNow();

    private bool IsHereNow()
    {
        if (_picture != Clock.FrameCount) (_picture, _isHere) = (Clock.FrameCount, Look());
        return _isHere;
    }

    private static bool Look()
    {
        if (InputSys.instance.MainHeroEntity is not { } own) return false;
        int near = 0;
        bool isFight = false;
        foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities)
        {
            if (hero.IsDie || (hero.LogicPos - own.LogicPos).magnitudeXz >= Near) continue;
            near++;
            isFight |= hero.Camp != own.Camp;
        }
        return isFight && near >= Fewest;
    }
}
