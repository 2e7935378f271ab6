using Valley.Engine;

namespace Valley.Client;

/// <summary>A chest for the stage, seen twice from the same place.</summary>
public sealed record ChestPictures(Sprite? Closed, Sprite? Open)
{
    private const string Items = "Dynamic_ItemIcon", Stage = "Dynamic_Stage";

    /// <summary>Gifts that are no chest stay closed, as they lie in the bag.</summary>
    public static ChestPictures Of(int item)
    {
        string icon = PropTableTool.GetItemIconPath(item) ?? "", large = icon.Replace(Items, Stage);
        return BResources.Has(typeof(Sprite), large + "_open")
            ? new ChestPictures(BResources.Load<Sprite>(large), BResources.Load<Sprite>(large + "_open"))
            : new ChestPictures(BResources.Load<Sprite>(icon), BResources.Load<Sprite>(icon));
    }
}
