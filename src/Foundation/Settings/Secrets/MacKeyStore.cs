using System.Text;

namespace Valley.Foundation;

/// <summary>The keychain of a Mac, asked through its command.</summary>
public sealed class MacKeyStore : SystemKeyStore
{
    private const string Command = "security", Service = "Valley";

    /// <summary>Before each secret, so that an empty one is a word too.</summary>
    private const char Mark = ':';

    public override string? Find(string name) => Run(Command, null, "find-generic-password", "-s", Service, "-a", name, "-w")?.Trim() is [Mark, .. var kept]
        ? Encoding.UTF8.GetString(Convert.FromBase64String(kept))
        : null;

    /// <summary>The command reads whole lines from its input, and says only there whether it could follow one: so the keychain is asked afterwards.</summary>
    public override bool TryKeep(string name, string secret)
    {
        string kept = Mark + Convert.ToBase64String(Encoding.UTF8.GetBytes(secret));
        return Run(Command, $"add-generic-password -U -s {Service} -a {name} -w {kept}\n", "-i") is not null && Find(name) == secret;
    }
}
