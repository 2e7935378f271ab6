namespace Valley.Foundation;

/// <summary>Currency packs bought through the store's billing.</summary>
public sealed record Storerecharge_google : MoneyPack
{
    /// <summary>Product id of the store billing.</summary>
    public string ProductID { get; set; } = "";
}
