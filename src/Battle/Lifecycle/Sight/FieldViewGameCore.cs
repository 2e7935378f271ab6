using Valley.Foundation;

namespace Valley.Battle;

/// <summary>
/// Who sees whom. Heroes hide in bushes and turn invisible; whoever of the other side stands in the same bush sees
/// them. The rules ask for any side, the picture only for the player's own.
/// </summary>
public sealed class FieldViewGameCore : IGameCore
{
    private const int CanHide = (int)(EUnitType.EHero | EUnitType.EArtificialGun);

    private readonly OrderedMap<ECamp, CampFieldView> _camps = new();

    /// <summary>That of the battle under way; without one everybody sees everything.</summary>
    public static FieldViewGameCore? Current => BattleScene.instance.Sight;

    public void EnterFinish()
    {
        BattleScene.instance.Sight = this;
        foreach (HeroEntity hero in BattleScene.instance.AllHeroEntities)
        {
            AddCampFieldView(hero.Camp);
            GetCampFieldView(hero.Camp)!.AddEntity(new EntityFieldView(this, hero));
        }
    }

    public CampFieldView? GetCampFieldView(ECamp camp) => _camps.TryGetValue(camp, out CampFieldView? view) ? view : null;

    public bool AddCampFieldView(ECamp camp)
    {
        if (_camps.ContainsKey(camp)) return false;
        _camps.Add(camp, new CampFieldView(camp));
        return true;
    }

    public bool IsExposeCampTarget(ECamp camp, BaseEntity target)
    {
        if (!target.IsOneOf(CanHide)) return true;
        if (GetCampFieldView(target.Camp)?.GetEntityFieldView(target) is not { } view) return true;
        if (view.Invisible && camp != target.Camp) return false;
        return view.GrassId < 0 || GetCampFieldView(camp)?.HasGrassId(view.GrassId) == true;
    }
}
