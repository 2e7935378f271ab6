using CsMsg;

namespace Valley.Client;

/// <summary>One thing that a player chooses for others to see: his portrait, its frame, his banner after a kill.</summary>
/// <param name="put">Keeps the one that others see from now on.</param>
public sealed class Choice(int type, BadgePath badge, Func<List<int>> unlocked, Func<List<int>> unseen, IEnumerable<int> all, Action<int> put)
{
    private readonly List<int> _all = [.. all];

    /// <summary>The place of its new pieces in the badge tree.</summary>
    public BadgePath Badge => badge;

    public NewMarks New { get; } = new(badge, unseen);

    /// <summary>Those that the player has come first, in the order in which he got them.</summary>
    public List<int> InOrder => [.. unlocked().Union(_all)];

    public bool IsUnlocked(int id) => unlocked().Contains(id);

    public void Unlock(int id)
    {
        if (!IsUnlocked(id)) unlocked().Add(id);
        New.Add(id);
    }

    /// <param name="done">After a success.</param>
    public void Use(int id, Action done) => Gateway.Request<s2c_info_role_changeHeadInfo>(new c2s_info_role_changeHeadInfo { Type = type, Id = id }, reply =>
    {
        if (!ErrCodeMgr.CodeIsTrue(reply.Code)) return;
        put(id);
        done();
    });
}
