/*
 * Sends a payment query by PostNotice and plain GET requests as routines. Answers come through the
 * callback, not as a return value, and the text may be null.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

public sealed class C2SPayInfo
{
    public int uid;
    public e_payChannel channel;
    public string? productId;
    public string? token;
}

public static partial class M_HttpNetwork
{
    public static void ReqPayInfo(Action<string?> callback) => PostNotice(new C2SPayInfo(), callback);

    public static void SendHttpGetMsg(string address, Action<string?>? callback) =>
        IEnumeratorTool.StartRoutine(Send(WebRequest.Get(address), address, callback));
}
