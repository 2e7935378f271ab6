using System.Collections;
using Valley.Engine;

namespace Valley.Client;

public sealed partial class Task_VersionUpdate
{
    /// <summary>Shows a film before the first window.</summary>
    /// <param name="op">With a raw image and a player that has its film.</param>
    /// <param name="callback">Goes on when the film is over; without one its last picture stays.</param>
    public IEnumerator PlayOP(Node op, Action? callback)
    {
        FilmPlayer player = op.GetOrAdd<FilmPlayer>();
        player.Screen = op.Get<RawImage>();
        player.Prepare();
        while (!player.IsPrepared) yield return null;
        player.Play();
        if (EngineObject.Exists(_readyLogo)) _readyLogo.Node.Active = false;
        while (player.IsPlaying) yield return null;
        if (callback is null) yield break;
        M_UIManager.Inst.LoadWindows(VersionWindow);
        M_UIManager.Inst.ShowWindow(VersionWindow);
        BResources.Destroy(op);
        callback();
    }
}
