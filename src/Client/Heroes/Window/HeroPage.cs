using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>A page of the hero window. It follows the roster only while it is open.</summary>
public abstract class HeroPage(Node transform, Window_ChooseHero window) : SubWindow(transform)
{
    protected static ChooseHeroMgr m_HeroMgr => Hub.ChooseHeroData;

    /// <summary>Whom the window shows.</summary>
    protected static int Hero => m_HeroMgr.selectID;

    protected Window_ChooseHero Window { get; } = window;

    /// <summary>For what concerns one hero: the page hears it when it is the one that it shows.</summary>
    protected void FollowHero(LobbySignal<(int Hero, int)> signal, Action heard) => Follow(signal, news =>
    {
        if (news.Hero == Hero) heard();
    });
}
