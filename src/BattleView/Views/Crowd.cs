using Valley.Battle;

namespace Valley.BattleView;

/// <summary>Several heroes fight around the player's own: there he finds himself only if all that matters less holds back.</summary>
public static class Crowd
{
    private const int Fewest = 3, Near = 12000;

    public static bool IsHere
    {
        get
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
}
