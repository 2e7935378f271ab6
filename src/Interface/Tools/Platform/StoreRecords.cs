namespace Valley.Interface;

// The texts in which a store describes accounts, products and purchases; their names are the store's own.

public sealed class GoogleSinInData
{
    public string? id { get; set; }

    /// <summary>What the account service wants to see.</summary>
    public string? tokenId { get; set; }
    public string? email { get; set; }
    public string? displayName { get; set; }
    public string? givenName { get; set; }
    public string? familyName { get; set; }
    public string? photoUrl { get; set; }
    public string? serverAuthCode { get; set; }
}

public sealed class GooglePlaySkuData
{
    public List<GooglePlaySkuItemData> GooglePlaySkuItemDatas { get; set; } = [];
}

public sealed class GooglePlaySkuItemData
{
    public string? productId { get; set; }
    public string? type { get; set; }

    /// <summary>As it is shown, in the player's currency.</summary>
    public string? price { get; set; }
    public long price_amount_micros { get; set; }
    public string? price_currency_code { get; set; }
    public string? title { get; set; }
    public string? description { get; set; }
    public string? skuDetailsToken { get; set; }
}

public sealed class GooglePlayOnPurchasesUpdatedata
{
    public string? orderId { get; set; }
    public string? packageName { get; set; }
    public string? productId { get; set; }
    public long purchaseTime { get; set; }
    public int purchaseState { get; set; }
    public string? purchaseToken { get; set; }
    public int quantity { get; set; }
    public bool acknowledged { get; set; }
}
