using Valley.Foundation;

namespace Valley.Client;

public static class ItemModels
{
    /// <summary>Nothing for an item without a model.</summary>
    public static string? GetModelPathByItemConfig(this CommonObtainItemMgr _, ItemConfig config) =>
        config.type is ItemType.Skin or ItemType.Hero or ItemType.TowerSkin or ItemType.Pet ? ItemLook.Of(config)?.Model.path : null;
}
