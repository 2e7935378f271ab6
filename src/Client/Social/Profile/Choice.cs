using CsMsg;

namespace Valley.Client;

/// <summary>One thing that a player chooses for others to see: his portrait, its frame, his banner after a kill.</summary>
public sealed class Choice
{
    private readonly int _type;
    private readonly Func<List<int>> _unlocked, _unseen;
    private readonly List<int> _all;

    public Choice(int type, string badge, Func<List<int>> unlocked, Func<List<int>> unseen, IEnumerable<int> all)
    {
        (_type, Badge, _unlocked, _unseen, _all) = (type, badge, unlocked, unseen, [.. all]);
        // Its count comes with the login, before any window shows it.
        Hub.redPointMgr.RegisterRedPoint(badge);
    }

    /// <summary>The place of its new pieces in the badge tree.</summary>
    public string Badge { get; }

    /// <summary>Those that the player has come first, in the order in which he got them.</summary>
    public List<int> InOrder => [.. _unlocked().Union(_all)];

    public bool IsUnlocked(int id) => _unlocked().Contains(id);

    public bool IsNew(int id) => _unseen().Contains(id);

    public void Unlock(int id)
    {
        if (!IsUnlocked(id)) _unlocked().Add(id);
        if (!IsNew(id)) _unseen().Add(id);
        Keep();
    }

    /// <summary>The player has looked at them.</summary>
    public void MarkSeen(IReadOnlyCollection<int> ids)
    {
        if (_unseen().RemoveAll(ids.Contains) > 0) Keep();
    }

    public void CountNew() => Hub.redPointMgr.SetRedPointNum(Badge, _unseen().Count);

    /// <param name="done">After a success.</param>
    public void Use(int id, Action done) => Gateway.Request<s2c_info_role_changeHeadInfo>(
        "info.role.changeHeadInfo", new c2s_info_role_changeHeadInfo { Type = _type, Id = id }, reply =>
        {
            if (ErrCodeMgr.CodeIsTrue(reply.Code)) done();
        });

    private void Keep()
    {
        GameDataManager.Inst.LocalSetting.Save();
        CountNew();
    }
}
