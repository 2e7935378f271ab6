namespace Valley.Foundation;

/// <summary>What the records of a player on the device have in common.</summary>
public class BaseDB
{
    public int UID { get; set; }
}

public sealed class CardInfo : BaseDB
{
    public int Level { get; set; }
}

public sealed class PropInfo : BaseDB
{
    public int Level { get; set; }
}

public sealed class fragmentsInfo : BaseDB;

public sealed class WarInfo : BaseDB;

public sealed class OnlineInfo : BaseDB;

public sealed class GroupInfo : BaseDB;

public sealed class ShopInfo : BaseDB;
