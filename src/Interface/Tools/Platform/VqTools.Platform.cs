/*
 * Hands sign-in, billing, installing and activity watching over to whatever Plugin holds at the
 * moment of the call. Without a plugin a method that takes a callback just returns and the
 * callback is never called, so no caller may wait for an answer.
 */
using Valley.Foundation;

namespace Valley.Interface;

public static partial class VqTools
{
    /// <summary>
    /// Answer of GoogleGoing2pay without a plugin; it has to differ from 0, which says that a
    /// purchase has begun.
    /// </summary>
    private const int NotPossible = -1;

    /// <summary>Nothing on a desktop: whatever needs it then does nothing.</summary>
    public static IPlatformPlugin? Plugin { get; set; }

    public static string? GetDeviceID() => Plugin?.DeviceId;

    public static void LoginChanel_QRTW(Action<int, string> OnLoginChanel_QRTWComplete)
    {
        BDebug.Log("调用了LoginChanel_QRTW", LogType.UI);
        Plugin?.SignInByPublisher(OnLoginChanel_QRTWComplete);
    }

    public static void GoogleSinIn(Action<int, string?, GoogleSinInData> Callback, string clientIdValue = "")
    {
        BDebug.Log("//?GoogleSinIn", LogType.UI);
        Plugin?.SignInByStore(clientIdValue, Callback);
    }

    public static void GoogleGetSkuInfo(List<string> ItemsID, ESkuType ESkuTypeValue, Action<int, string?, GooglePlaySkuData> Callback)
    {
        BDebug.Log($"//?GoogleGetSkuInfo ItemsID:{Json.Write(ItemsID)} ESkuTypeValue:{ESkuTypeValue}", LogType.UI);
        Plugin?.AskForProducts(ItemsID, ESkuTypeValue, Callback);
    }

    public static void GoogleGetPayStateChange(Action<int, string?, List<GooglePlayOnPurchasesUpdatedata>> Callback) => Plugin?.WatchPurchases(Callback);

    /// <summary>
    /// Asks for what was bought before, while GoogleGetPayStateChange watches what comes from now
    /// on.
    /// </summary>
    public static void GoogleGetPayInfoChhange(Action<int, string?, List<GooglePlayOnPurchasesUpdatedata>> Callback) => Plugin?.AskForPurchases(Callback);

    public static int GoogleGoing2pay(string googleItemID)
    {
        BDebug.Log($"//?GoogleGoing2pay googleItemID:{googleItemID}", LogType.UI);
        return Plugin?.Buy(googleItemID) ?? NotPossible;
    }

    public static void StartAPK(string Path)
    {
        // Without a plugin the result is null, the pattern fails and nothing is logged.
        if (Plugin?.Install(Path) is { } answer) Log.Info($"apkFilePath: {Path} 当前的返回数值是{answer}");
    }

    /// <returns>False on a desktop, where nothing is told.</returns>
    public static bool AndroidActivityLifeObserver(Action? onActivity, Action? onStopped) => Plugin?.WatchActivity(onActivity, onStopped) == 1;

    /// <summary>
    /// Two nulls are the plugin's sign to end the watching.
    /// </summary>
    public static void UnActivityLifeObserver() => Plugin?.WatchActivity(null, null);
}
