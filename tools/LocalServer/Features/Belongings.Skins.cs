/*
 * Keeps two records in step: TimeLimitItem notes each trial with its end, and the Skins list of a
 * hero or pet holds what can be worn now. Apply comes in through AddSkin and TrySkin, while
 * CheckTrials compares both records on entering and once a second. A listed skin without a trial
 * entry is had for good, which is how IsOfUse tells it from a lent one.
 */
using CsMsg;
using Google.Protobuf.Collections;
using Valley.Foundation;
using E_timeLimitItem = CsMsg.s2c_onAddTimeLimitItem.Types.E_timeLimitItem;

namespace Valley.Servers;

/// <summary>Skins of heroes and pets, for good or on trial.</summary>
internal sealed partial class Belongings
{
    /// <summary>
    /// The second of the last check, shared by all players.
    /// </summary>
    private int _checkedAt;

    /// <summary>
    /// OnTick skips whoever is offline, so trials that ended meanwhile are settled here.
    /// </summary>
    public override void OnEnter(Player player) => CheckTrials(player);

    /// <summary>Once a second: a tick comes much more often, and players keep their old trials.</summary>
    public override void OnTick()
    {
        // Tests for a different second, not a later one, so a clock that was set back also leads
        // to a check.
        if (_checkedAt == Now) return;
        _checkedAt = Now;
        foreach (Player player in World.Players.All)
        {
            if (player.IsOnline) CheckTrials(player);
        }
    }

    /// <summary>What is over stays noted: if the clock was only ahead, the skin comes back.</summary>
    private void CheckTrials(Player player)
    {
        foreach (roleInfo.Types.ItimeLimitItem trial in player.Role.TimeLimitItem)
        {
            // The last second still counts: a trial until 1000 runs at 1000 and is over at 1001.
            bool isRunning = trial.Time >= Now;
            // Nothing to do if the hero or pet is missing or the list already agrees, so messages
            // go out only at a change.
            if (SkinsOf(player, trial.T, trial.Id) is not { } skins || skins.Contains(trial.Id) == isRunning) continue;
            player.IsChanged = true;
            if (isRunning) Lend(player, trial);
            else if (trial.T == E_timeLimitItem.PetSkin) Pets.EndSkin(player, trial.Id);
            else World.Heroes.EndSkin(player, trial);
        }
    }

    /// <summary>A skin for good ends its trial.</summary>
    private void AddSkin(Player player, Item item)
    {
        if (FindTrial(player, item) is { } trial)
        {
            // If the entry stayed, CheckTrials would take the skin away at the end of the trial.
            player.Role.TimeLimitItem.Remove(trial);
            player.Push(new s2c_onDelTimeLimitItem { T = trial.T, Id = trial.Id });
        }
        PutOnList(player, TrialKind(item), item.Subject);
    }

    private void TrySkin(Player player, Item item, int seconds)
    {
        if (FindTrial(player, item) is not { } trial) player.Role.TimeLimitItem.Add(trial = new() { T = TrialKind(item), Id = item.Subject });
        // Read before Time moves, because afterwards the trial would look as if it had been
        // running. A new entry has Time 0 and so is not.
        bool isRunning = trial.Time >= Now;
        // A running trial grows from its end, one that is over from now. At 1000, with 3600 more,
        // an end of 1600 becomes 5200, and an end of 400 becomes 4600.
        trial.Time = Math.Max(trial.Time, Now) + seconds;
        if (isRunning) player.Push(new s2c_onUpdateTimeLimitItem { T = trial.T, Id = trial.Id, Time = trial.Time });
        else Lend(player, trial);
    }

    private void Lend(Player player, roleInfo.Types.ItimeLimitItem trial)
    {
        player.Push(new s2c_onAddTimeLimitItem { T = trial.T, Id = trial.Id, Time = trial.Time });
        PutOnList(player, trial.T, trial.Id);
    }

    private void PutOnList(Player player, E_timeLimitItem kind, int skin)
    {
        // The owner must be there; IsOfUse or CheckTrials has made sure of it.
        RepeatedField<int> skins = SkinsOf(player, kind, skin)!;
        // A skin on trial is already listed when it becomes lasting, but the client is told all
        // the same.
        if (!skins.Contains(skin)) skins.Add(skin);
        if (kind == E_timeLimitItem.HeroSkin) player.Push(new s2c_onGetHeroSkin { HeroSkinId = skin, HeroId = OwnerOfSkin(kind, skin) });
        else player.Push(new s2c_onGetPetSkin { PetSkinId = skin, PetId = OwnerOfSkin(kind, skin) });
    }

    private static E_timeLimitItem TrialKind(Item item) =>
        item.Owner == ItemOwner.Hero ? E_timeLimitItem.HeroSkin : E_timeLimitItem.PetSkin;

    private static roleInfo.Types.ItimeLimitItem? FindTrial(Player player, Item item) =>
        player.Role.TimeLimitItem.FirstOrDefault(trial => trial.T == TrialKind(item) && trial.Id == item.Subject);

    private int OwnerOfSkin(E_timeLimitItem kind, int skin) => kind == E_timeLimitItem.HeroSkin
        ? Tables.All<Hero>().FirstOrDefault(hero => hero.HeroSkin.Contains(skin))?.Id ?? 0
        : Tables.All<Pet>().FirstOrDefault(pet => pet.PetSkin.Contains(skin))?.Id ?? 0;

    private RepeatedField<int>? SkinsOf(Player player, E_timeLimitItem kind, int skin) => kind == E_timeLimitItem.HeroSkin
        ? Heroes.Find(player, OwnerOfSkin(kind, skin))?.Skins
        : Pets.Find(player, OwnerOfSkin(kind, skin))?.Skins;
}
