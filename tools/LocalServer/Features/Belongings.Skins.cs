using CsMsg;
using Google.Protobuf.Collections;
using Valley.Foundation;
using E_timeLimitItem = CsMsg.s2c_onAddTimeLimitItem.Types.E_timeLimitItem;

namespace Valley.Servers;

/// <summary>Skins of heroes and pets, for good or on trial.</summary>
internal sealed partial class Belongings
{
    public override void OnEnter(Player player) => EndTrials(player);

    public override void OnTick()
    {
        foreach (Player player in World.Players.All)
        {
            if (player.IsOnline) EndTrials(player);
        }
    }

    private void EndTrials(Player player)
    {
        foreach (roleInfo.Types.ItimeLimitItem trial in player.Role.TimeLimitItem.Where(trial => trial.Time < Now).ToArray())
        {
            player.IsChanged = true;
            player.Role.TimeLimitItem.Remove(trial);
            if (trial.T == E_timeLimitItem.PetSkin) Pets.EndSkin(player, trial.Id);
            else World.Heroes.EndSkin(player, trial);
        }
    }

    /// <summary>A skin for good ends its trial.</summary>
    private void AddSkin(Player player, Item item)
    {
        if (FindTrial(player, item) is { } trial)
        {
            player.Role.TimeLimitItem.Remove(trial);
            player.Push(new s2c_onDelTimeLimitItem { T = trial.T, Id = trial.Id });
        }
        PutOnList(player, item);
    }

    private void TrySkin(Player player, Item item, int seconds)
    {
        E_timeLimitItem kind = TrialKind(item);
        if (FindTrial(player, item) is { } running)
        {
            running.Time = Math.Max(running.Time, Now) + seconds;
            player.Push(new s2c_onUpdateTimeLimitItem { T = kind, Id = running.Id, Time = running.Time });
            return;
        }
        roleInfo.Types.ItimeLimitItem trial = new() { T = kind, Id = item.Subject, Time = Now + seconds };
        player.Role.TimeLimitItem.Add(trial);
        player.Push(new s2c_onAddTimeLimitItem { T = kind, Id = trial.Id, Time = trial.Time });
        PutOnList(player, item);
    }

    private void PutOnList(Player player, Item item)
    {
        RepeatedField<int> skins = SkinsOf(player, item)!;
        if (!skins.Contains(item.Subject)) skins.Add(item.Subject);
        if (item.Owner == ItemOwner.Hero) player.Push(new s2c_onGetHeroSkin { HeroSkinId = item.Subject, HeroId = OwnerOfSkin(item) });
        else player.Push(new s2c_onGetPetSkin { PetSkinId = item.Subject, PetId = OwnerOfSkin(item) });
    }

    private static E_timeLimitItem TrialKind(Item item) =>
        item.Owner == ItemOwner.Hero ? E_timeLimitItem.HeroSkin : E_timeLimitItem.PetSkin;

    private static roleInfo.Types.ItimeLimitItem? FindTrial(Player player, Item item) =>
        player.Role.TimeLimitItem.FirstOrDefault(trial => trial.T == TrialKind(item) && trial.Id == item.Subject);

    private int OwnerOfSkin(Item item) => item.Owner == ItemOwner.Hero
        ? Tables.All<Hero>().FirstOrDefault(hero => hero.HeroSkin.Contains(item.Subject))?.Id ?? 0
        : Tables.All<Pet>().FirstOrDefault(pet => pet.PetSkin.Contains(item.Subject))?.Id ?? 0;

    private RepeatedField<int>? SkinsOf(Player player, Item item) =>
        item.Owner == ItemOwner.Hero ? Heroes.Find(player, OwnerOfSkin(item))?.Skins : Pets.Find(player, OwnerOfSkin(item))?.Skins;
}
