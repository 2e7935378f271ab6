/*
 * Wraps an IBattleArt so that each call goes through Guard and a failure yields a fallback value.
 * Views it creates are wrapped in turn.
 */
namespace Valley.Battle;

internal sealed class GuardedArt(IBattleArt art) : IBattleArt
{
    /// <summary>
    /// An art that throws here counts as loaded, so waiting for this flag can still end.
    /// </summary>
    public bool IsLoaded => Guard.Ask(art, 0, static (it, _) => it.IsLoaded, true);

    public int Loaded => Guard.Ask(art, 0, static (it, _) => it.Loaded, 0);

    public void BeginLoad(MobaGameLoadData data) => Guard.Call(art, data, static (it, data) => it.BeginLoad(data));

    public string? ReadText(string path) => Guard.Ask(art, path, static (it, path) => it.ReadText(path), null);

    /// <summary>
    /// If creation fails, NoView.Instance is wrapped instead, so the caller gets a view either way.
    /// </summary>
    public IEntityView CreateView(EUnitType type, UnitModel model) => new GuardedView(
        Guard.Ask(art, (type, model), static (it, args) => it.CreateView(args.type, args.model), NoView.Instance));

    public IPetView CreatePetView(int petSkinId) => new GuardedPetView(
        Guard.Ask(art, petSkinId, static (it, skin) => it.CreatePetView(skin), NoView.Instance));
}
