using Valley.Battle;
using Valley.Foundation;

namespace Valley.Tests.Battle;

/// <summary>Everything around a battle that nobody watches: the real maps, and a folder for its recording.</summary>
internal sealed class Headless : IDisposable
{
    public Headless(string? replays = null)
    {
        OwnCode.Add(typeof(BattleScene).Assembly);
        Managers.Fill();
        Stage.Art = new BareArt(BuiltContent.ReadText);
        ReplayFolder.Path = replays;
    }

    public void Dispose()
    {
        MobaGameSys.instance.UnLoadGame();
        ReplayFolder.Path = null;
        Stage.Clear();
    }
}
