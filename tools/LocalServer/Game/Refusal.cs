using Google.Protobuf;

namespace Valley.Servers;

/// <summary>Ends the handling of a request: the player gets the code, and nothing that was pushed on the way.</summary>
internal sealed class Refusal(Code code, IMessage? push = null) : Exception($"{code}")
{
    public Code Code { get; } = code;

    /// <summary>What a client waits for even when it was refused.</summary>
    public IMessage? Push { get; } = push;

    public static void If(bool isRefused, Code code)
    {
        if (isRefused) throw new Refusal(code);
    }
}
