using Valley.Engine;

namespace Valley.Client;

/// <summary>A button that leads to another part of the lobby, unless it leads nowhere and its window does something else.</summary>
[Needs(typeof(IButton))]
public sealed class Door : Behaviour
{
    public EJump To { get; set; }

    /// <summary>The window that it lies in.</summary>
    public Windows From { get; set; }

    protected override void OnCreated() => Need<IButton>().onClick.AddListener(() =>
    {
        if (To != EJump.None) LobbyJump.Go(To, From);
    });
}
