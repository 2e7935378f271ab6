namespace Valley.Interface;

/// <summary>
/// What the device brings beside the game: sign-in and billing of its store, the sign-in of the publisher, its installer. Answers may
/// come on any thread. A desktop has none of it.
/// </summary>
public interface IPlatformPlugin
{
    string? DeviceId { get; }

    /// <param name="completed">Told a code, 0 for success, and what proves to the account service who the player is.</param>
    void SignInByPublisher(Action<int, string> completed);

    /// <param name="clientId">Empty for the store's usual one.</param>
    /// <param name="completed">Told a code, 0 for success, a message for the log, and the account.</param>
    void SignInByStore(string clientId, Action<int, string?, GoogleSinInData> completed);

    /// <param name="completed">The products in the order in which they were asked for.</param>
    void AskForProducts(IReadOnlyList<string> products, ESkuType type, Action<int, string?, GooglePlaySkuData> completed);

    /// <summary>Tells of every purchase from now on.</summary>
    void WatchPurchases(Action<int, string?, List<GooglePlayOnPurchasesUpdatedata>> changed);

    /// <summary>What the player has bought before.</summary>
    void AskForPurchases(Action<int, string?, List<GooglePlayOnPurchasesUpdatedata>> completed);

    /// <summary>Starts a purchase; its end is told to those who watch.</summary>
    /// <returns>0 when it has begun.</returns>
    int Buy(string product);

    /// <summary>Lets the player put the program in this file in the place of the one that runs.</summary>
    /// <returns>The installer's own code, for the log.</returns>
    int Install(string package);

    /// <summary>Tells each time the player comes back to the program or leaves it; two times nothing ends it.</summary>
    /// <returns>1 when it has begun.</returns>
    int WatchActivity(Action? resumed, Action? stopped);
}

public enum ESkuType { AppInStore, Subscribe }
