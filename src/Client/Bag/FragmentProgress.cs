/*
 * Works out from a fragment item how many pieces the player holds and how many the next level
 * takes, with one path for pets and one for heroes.
 */
using Valley.Foundation;

namespace Valley.Client;

/// <summary>How far the player's fragments of one hero or pet have got him.</summary>
/// <param name="Needed">For the next level; nothing at the last one.</param>
public readonly record struct FragmentProgress(int Held, int? Needed, int Level)
{
    private static UserNetData Hub => GameDataManager.Inst.UserData!;

    /// <summary>
    /// 30 held of 40 needed gives 0.75; more than enough stays at 1, and so does the last level.
    /// </summary>
    public float Share => Needed is { } needed ? Math.Clamp((float)Held / needed, 0, 1) : 1;

    /// <summary>
    /// A comparison with null is false, so the last level is never enough, though Share is 1 there.
    /// </summary>
    public bool IsEnough => Held >= Needed;

    /// <param name="fragment">The item.</param>
    public static FragmentProgress Of(ItemConfig fragment) =>
        fragment.TypeValue(0) == 2 ? OfPet(fragment.TypeValue(1)) : OfHero(fragment.TypeValue(1));

    public override string ToString() => Needed is { } needed ? $"{Held} / {needed}" : Held.ToString();

    private static FragmentProgress OfHero(int id)
    {
        HeroClientInfo hero = Hub.ChooseHeroData.GetHeroInfoByID(id);
        int needed = Hub.ChooseHeroData.GetMaxFragment(id);
        return new FragmentProgress(hero.frg, needed > 0 ? needed : null, hero.level);
    }

    private static FragmentProgress OfPet(int id)
    {
        PetClientInfo pet = Hub.mUserInfo.PetInfoList.Find(pet => pet.Id == id);
        // A pet at level 0 is looked up, and reported, as level 1.
        int level = Math.Max(1, pet.Lv);
        Petdebrisup? next = SqliteHelper.DB.GetTableRuntime().Where("Level={0}", level).ToSearch<Petdebrisup>().FirstOrDefault();
        return new FragmentProgress(pet.Piece, next is { NextLevel: > 0 } ? next.Debris : null, level);
    }
}
