/*
 * Sends an Invitation from JSON to an object and back, with "lost" for text that yields none.
 */
using Valley.Foundation;

namespace Festival;

public sealed class Invitation
{
    public string From = "";
    public List<Line> Wishes = [];
    public Dictionary<string, int>? Pages;

    public static string Copy(string text) => Json.TryRead<Invitation>(text) is { } invitation ? Json.Write(invitation) : "lost";

    public sealed record Line(string Wish, int Votes);
}
