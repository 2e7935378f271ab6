using Valley.Foundation;

namespace Valley.Client;

/// <summary>Where the account services answer, by the launcher's choice of a server. Hosts are settings.</summary>
public static class ServerAddresses
{
    private static readonly string _inHouse = Setting("VALLEY_TEST_HOST", "127.0.0.1");
    private static readonly string _shared = Setting("VALLEY_HOST", "127.0.0.1");

    /// <summary>Answers for all of them, whatever the choice: a server on ports of its own.</summary>
    public static string? Only { get; set; }

    public static string? Account(EServerInfo server) => Address(server, 5011, 6011, 6013);

    public static string? Notice(EServerInfo server) => Address(server, 5012, 6012, 6012);

    public static string? Purchase(EServerInfo server) => Address(server, 5012, 6012, 6012);

    public static string? Log(EServerInfo server) => Address(server, 5006, 6006, 6006);

    private static string? Address(EServerInfo server, int test, int home, int overseas) => Only ?? server switch
    {
        EServerInfo.Internal1 or EServerInfo.Internal2 => $"http://{_inHouse}:{test}",
        EServerInfo.External => $"http://{_shared}:{home}",
        EServerInfo.Overseas => $"http://{_shared}:{overseas}",
        _ => null,
    };

    private static string Setting(string name, string forDevelopment) =>
        Environment.GetEnvironmentVariable(name) is { Length: > 0 } value ? value : forDevelopment;
}
