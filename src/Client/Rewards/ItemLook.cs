using System.Numerics;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Names and model of an item that stands for somebody or for something to wear.</summary>
/// <param name="Name">Whose it is; 0 for a tower.</param>
/// <param name="Skin">0 where the skin is the usual one.</param>
public sealed record ItemLook(int Name, int Skin, ModelInfo Model)
{
    private const float TowerScale = 1.5f;

    private static readonly Vector3 _turnedToUs = new(0, 180, 0), _placeOfTower = new(0, -1.41f, 3.7f);

    private static ChooseHeroMgr Heroes => Hub.ChooseHeroData;

    /// <summary>Nothing for all other items.</summary>
    public static ItemLook? Of(ItemConfig item) => item.type switch
    {
        ItemType.Hero or ItemType.Pet or ItemType.RoleExperienceCard => Usual(item.Owner, item.Subject),
        ItemType.Skin or ItemType.SkinExperienceCard => OfSkin(item.Owner, item.Subject),
        ItemType.TowerSkin => new ItemLook(0, 0, new ModelInfo(Heroes.GetTowerSkinPath(item.Subject), _placeOfTower, _turnedToUs, TowerScale)),
        _ => null,
    };

    /// <summary>The whole hero or pet of a skin, a card or fragments, on a clear ground.</summary>
    public static Sprite? FigureOf(ItemConfig item)
    {
        bool isSkin = item.type is ItemType.Skin or ItemType.SkinExperienceCard;
        return BResources.Load<Sprite>(item.Owner == ItemOwner.Pet
            ? PetSelectUiMgr.FigureOf(isSkin ? item.Subject : PetSelectUiMgr.GetHeroInfoDic(item.Subject).FirstOrDefault())
            : ChooseHeroMgr.FigureOf(isSkin ? item.Subject : Heroes.GetHeroCommonSkinID(item.Subject)));
    }

    private static ItemLook? Usual(ItemOwner owner, int whose)
    {
        int skin = owner == ItemOwner.Pet ? PetSelectUiMgr.GetHeroInfoDic(whose).FirstOrDefault() : Heroes.GetHeroCommonSkinID(whose);
        return OfSkin(owner, skin) is { } look ? look with { Skin = 0 } : null;
    }

    private static ItemLook? OfSkin(ItemOwner owner, int skin) => owner switch
    {
        ItemOwner.Hero when SqliteHelper.DB.FindRow<Heroskin>(skin) is { } worn =>
            new ItemLook(Heroes.GetHeroName(Heroes.GetHeroIDByHeroSkinID(skin)), worn.Name, ModelOf(worn)),
        ItemOwner.Pet when PetSelectUiMgr.ModelOf(skin) is { } model =>
            new ItemLook(PetSelectUiMgr.PetName(PetSelectUiMgr.MRskin(skin)), PetSelectUiMgr.PetName(skin), model with { rotation = _turnedToUs }),
        _ => null,
    };

    private static ModelInfo ModelOf(Heroskin skin) =>
        ModelInfo.FromTable(Heroes.GetHeroSkinPath(skin.Id), skin.ScalePosition1, skin.Scale1, _turnedToUs);
}
