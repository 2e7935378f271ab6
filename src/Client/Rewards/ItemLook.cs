using System.Numerics;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Names and model of an item that stands for somebody or for something to wear.</summary>
/// <param name="Name">Whose it is; 0 for a tower.</param>
/// <param name="Skin">0 where the skin is the usual one.</param>
public sealed record ItemLook(int Name, int Skin, ModelInfo Model)
{
    private const int HeroKind = 1, PetKind = 2;
    private const float TowerScale = 1.5f;

    private static readonly Vector3 _turnedToUs = new(0, 180, 0), _placeOfTower = new(0, -1.41f, 3.7f);

    private static ChooseHeroMgr Heroes => Hub.ChooseHeroData;

    /// <summary>Nothing for all other items.</summary>
    public static ItemLook? Of(ItemConfig item) => item.type switch
    {
        ItemType.Hero => Usual(HeroKind, item.TypeValue(0)),
        ItemType.Pet => Usual(PetKind, item.TypeValue(0)),
        ItemType.RoleExperienceCard => Usual(item.TypeValue(0), item.TypeValue(1)),
        ItemType.Skin or ItemType.SkinExperienceCard => OfSkin(item.TypeValue(0), item.TypeValue(1)),
        ItemType.TowerSkin => new ItemLook(0, 0, new ModelInfo(Heroes.GetTowerSkinPath(item.TypeValue(0)), _placeOfTower, _turnedToUs, TowerScale)),
        _ => null,
    };

    private static ItemLook? Usual(int kind, int whose)
    {
        int skin = kind == PetKind ? PetSelectUiMgr.GetHeroInfoDic(whose).FirstOrDefault() : Heroes.GetHeroCommonSkinID(whose);
        return OfSkin(kind, skin) is { } look ? look with { Skin = 0 } : null;
    }

    private static ItemLook? OfSkin(int kind, int skin) => kind switch
    {
        HeroKind when SqliteHelper.DB.FindRow<Heroskin>(skin) is { } worn =>
            new ItemLook(Heroes.GetHeroName(Heroes.GetHeroIDByHeroSkinID(skin)), worn.Name, ModelOf(worn)),
        PetKind when PetSelectUiMgr.ModelOf(skin) is { } model =>
            new ItemLook(PetSelectUiMgr.PetName(PetSelectUiMgr.MRskin(skin)), PetSelectUiMgr.PetName(skin), model with { rotation = _turnedToUs }),
        _ => null,
    };

    private static ModelInfo ModelOf(Heroskin skin) =>
        ModelInfo.FromTable(Heroes.GetHeroSkinPath(skin.Id), skin.ScalePosition1, skin.Scale1, _turnedToUs);
}
