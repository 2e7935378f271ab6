/*
 * Finds faults that show only when a cell is compared with other cells of its row, with other
 * tables or with a rule for its kind. The six checks that Run joins share no state: they walk the
 * rows of their tables, cast each record to its row class and report through TableRow.Fault, so
 * that the fault points at the cell. References are looked up with tables.Has, so the tables must
 * have been read before.
 */
using Valley.Foundation;

namespace Valley.ContentBuild;

/// <summary>Cells whose meaning depends on other cells: lists of goods, drawn prizes, tasks, heroes.</summary>
internal static class ValueCheck
{
    /// <summary>Tasks of these kinds also name a class, a hero or a pet.</summary>
    private const int FirstWithWho = 19, LastWithWho = 21;

    /// <summary>
    /// The spreads run all six checks at once: the caller gets a finished list, not a query that
    /// would read the tables again on each walk.
    /// </summary>
    public static IEnumerable<Fault> Run(TableSet tables) =>
        [.. Items(tables), .. Draws(tables), .. Tasks(tables), .. Heroes(tables), .. Levels(tables), .. Fences(tables)];

    private static IEnumerable<Fault> Items(TableSet tables)
    {
        foreach (TableRow row in tables.Rows(typeof(Item)))
        {
            Item item = (Item)row.Record;
            if (item.Validity.Kind == ValidityKind.ForEver && item.Indate is not ("" or "1"))
                yield return row.Fault(nameof(item.Indate), $"\"{item.Indate}\" does not tell how long the item lasts");
            // The pattern covers both types before && applies: a Gift and a CoinCard alike need a
            // Drouout row with the item's own id.
            if (item.Type is ItemType.Gift or ItemType.CoinCard && !tables.Has(typeof(Drouout), item.Id))
                yield return row.Fault(nameof(item.Id), $"{nameof(Drouout)} does not tell what is in it");
            // Null means that this type has no rule here, so its values go unchecked.
            if (WantedBy(item) is not { } wanted) continue;
            // The count comes first because the next branch takes values by index. There, no hit
            // gives a default whose Item is null, which the pattern refuses; of several missing
            // rows the first is reported.
            if (item.ItemTypeValue.Count != wanted.Length)
                yield return row.Fault(nameof(item.ItemTypeValue), $"an item of type {item.ItemType} takes {wanted.Length} values here, not {item.ItemTypeValue.Count}");
            else if (wanted.Index().FirstOrDefault(one => one.Item is { } table && !tables.Has(table, item.ItemTypeValue[one.Index])) is { Item: { } missing } at)
                yield return row.Fault(nameof(item.ItemTypeValue), $"there is no {missing.Name} {item.ItemTypeValue[at.Index]}");
        }
    }

    /// <summary>For each value the table that it names a row of; nothing for a plain number.</summary>
    private static Type?[]? WantedBy(Item item)
    {
        bool isOfPet = item.Owner == ItemOwner.Pet;
        Type who = isOfPet ? typeof(Pet) : typeof(Hero), skin = isOfPet ? typeof(Petskin) : typeof(Heroskin);
        // Position counts: for a hero's Fragment with the values 5, 12, 1 only the 12 is looked
        // up, in Hero; for a pet's, in Pet.
        return item.Type switch
        {
            ItemType.Skin or ItemType.SkinExperienceCard => [null, skin],
            ItemType.Hero or ItemType.Pet => [who],
            ItemType.Money => [null, null],
            ItemType.Fragment => [null, who, null],
            ItemType.RoleExperienceCard => [null, who],
            ItemType.Face or ItemType.Head or ItemType.HeadFrame or ItemType.Voice or ItemType.TowerSkin => [null],
            _ => null,
        };
    }

    private static IEnumerable<Fault> Draws(TableSet tables)
    {
        HashSet<int> groups = [.. tables.Rows<Dropgroup>().Select(prize => prize.DropGroup)];
        foreach (TableRow row in tables.Rows(typeof(Drouout)))
        {
            Drouout draw = (Drouout)row.Record;
            // The order must follow the column names, since the fault builds the name from the
            // index: 2 gives DropGroup3.
            List<int>[] all = [draw.DropGroup1, draw.DropGroup2, draw.DropGroup3, draw.DropGroup4, draw.DropGroup5, draw.DropGroup6];
            // Only the first value of a cell is looked up as a group; an empty cell passes.
            for (int i = 0; i < all.Length; i++)
                if (all[i] is [var group, ..] && !groups.Contains(group)) yield return row.Fault($"DropGroup{i + 1}", $"nothing can be drawn from group {group}");
        }
    }

    private static IEnumerable<Fault> Tasks(TableSet tables)
    {
        foreach (TableRow row in tables.Rows(typeof(Taskgame)))
            if (Fault(((Taskgame)row.Record).TaskType, ((Taskgame)row.Record).TaskTypeValue) is { } fault) yield return row.Fault(nameof(Taskgame.TaskTypeValue), fault);
        foreach (TableRow row in tables.Rows(typeof(Minertask)))
            if (Fault(((Minertask)row.Record).MinerType, ((Minertask)row.Record).MinerTypeValue) is { } fault) yield return row.Fault(nameof(Minertask.MinerTypeValue), fault);

        static string? Fault(int kind, List<int> values)
        {
            // Catches an empty list as well as a first value of 0 or less.
            if (values is not [> 0, ..]) return "a task without a goal is never done";
            // Kind 20 with the single value 3 is a fault; with 3 and 7 it passes, and the 7 is not
            // looked up here.
            return kind is >= FirstWithWho and <= LastWithWho && values.Count < 2 ? $"a task of kind {kind} also names a class, hero or pet" : null;
        }
    }

    private static IEnumerable<Fault> Heroes(TableSet tables)
    {
        foreach (TableRow row in tables.Rows(typeof(Hero)))
        {
            Hero hero = (Hero)row.Record;
            if (hero.HeroSkin.Count == 0) yield return row.Fault(nameof(hero.HeroSkin), "a hero needs a skin");
            if (hero.Hp <= 0) yield return row.Fault(nameof(hero.Hp), "a hero needs life");
        }
    }

    private static IEnumerable<Fault> Levels(TableSet tables)
    {
        // The first row of a level stands and the later ones are reported: levels 1, 2, 2, 2 give
        // two faults.
        foreach (Type table in new[] { typeof(Herodebrisup), typeof(Petdebrisup) })
            foreach (TableRow twice in tables.Rows(table).GroupBy(row => ((LevelCost)row.Record).Level).SelectMany(same => same.Skip(1)))
                yield return twice.Fault(nameof(LevelCost.Level), $"level {((LevelCost)twice.Record).Level} stands twice");
    }

    private static IEnumerable<Fault> Fences(TableSet tables)
    {
        foreach (TableRow row in tables.Rows(typeof(Noviceresource)))
        {
            Noviceresource fence = (Noviceresource)row.Record;
            foreach ((string column, List<int> cell) in new[] { (nameof(fence.Initial), fence.Initial), (nameof(fence.Destination), fence.Destination) })
                if (cell.Count != 2) yield return row.Fault(column, $"{column} needs a column and a row of the map");
        }
    }
}
