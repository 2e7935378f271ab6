namespace Valley.Foundation;

/// <summary>
/// The desktop's own store for passwords, where there is one. It is asked through its command, because a machine
/// without a desktop has neither the library nor the service.
/// </summary>
public sealed class LinuxKeyStore : SystemKeyStore
{
    private const string Command = "secret-tool";

    public override string? Find(string name) => Run(Command, null, "lookup", "game", "valley", "name", name);

    public override bool TryKeep(string name, string secret) =>
        Run(Command, secret, "store", "--label=Valley", "game", "valley", "name", name) is not null;
}
