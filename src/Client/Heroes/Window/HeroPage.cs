using Valley.Engine;

namespace Valley.Client;

/// <summary>A page of the hero window. It follows the roster only while it is open.</summary>
public abstract class HeroPage(Node transform, Window_ChooseHero window) : SubWindow(transform)
{
    protected static ChooseHeroMgr m_HeroMgr => Hub.ChooseHeroData;

    /// <summary>Whom the window shows.</summary>
    protected static int Hero => m_HeroMgr.selectID;

    protected Window_ChooseHero Window { get; } = window;

    protected void Follow(string key, Action<object?> heard) => Follow(m_HeroMgr.Data, key, heard);

    /// <summary>For events that begin with the hero to whom they belong.</summary>
    protected void FollowHero(string key, Action heard) => Follow(key, value =>
    {
        if (value is int[] and [var hero, ..] && hero == Hero) heard();
    });
}
