using Valley.Foundation;

namespace Valley.Client;

/// <summary>How far the player's fragments of one hero or pet have got him.</summary>
/// <param name="Needed">For the next level; 0 at the last one.</param>
public readonly record struct FragmentProgress(int Level, int Held, int Needed)
{
    public bool IsEnough => Needed > 0 && Held >= Needed;

    /// <param name="fragment">The item.</param>
    public static FragmentProgress Of(ItemConfig fragment) =>
        fragment.Owner == ItemOwner.Pet ? OfPet(Hub.petDateMgr.Info(fragment.Subject)) : OfHero(Hub.ChooseHeroData.GetHeroInfoByID(fragment.Subject));

    private static FragmentProgress OfHero(HeroClientInfo hero) => new(hero.level, hero.frg, Math.Max(0, Hub.ChooseHeroData.GetMaxFragment(hero.id)));

    private static FragmentProgress OfPet(PetDate pet) => new(pet.Lv, pet.lvAt, PetSelectUiMgr.LvNext(pet.Lv));
}
