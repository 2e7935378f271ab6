namespace Valley.Client;

/// <summary>A look of a tower, for every hero or for one.</summary>
/// <param name="heroID">-1 for a public one.</param>
/// <param name="desID">The text that describes it.</param>
public sealed record TowerSkinInfo(int ID, int towerType, int musicID, int desID, int lowModelPathID, int highModelPathID, int skinImageID, int heroID)
{
    public const int Everybody = -1;

    public bool IsPublicSkin() => heroID == Everybody;
}
