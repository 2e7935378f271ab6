namespace Valley.Foundation;

/// <summary>What an item is. The tables hold these numbers.</summary>
public enum ItemType
{
    Null = 0,
    Skin = 1,
    Hero = 2,
    Money = 3,
    Fragment = 4,
    RoleExperienceCard = 5,
    SkinExperienceCard = 6,
    CoinCard = 7,
    Face = 8,
    Inside = 9,
    Head = 10,
    Normal = 11,
    Gift = 12,
    HeadFrame = 13,
    Voice = 14,
    TowerSkin = 15,
    Pet = 16,
}
