/*
 * Turns the rows of this page into commands for the server. Init ties each row's button to a
 * function that makes a command out of the typed number, and Window_GMPanel sends it. The two
 * fragment rows also use the choice in their drop-down.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>Money, trophies and fragments.</summary>
public sealed class SubWindow_AddResource(Node transform) : SubWindow(transform)
{
    [TransformPath("ctrl_HeroFrg/dropdown")] private readonly DropDown _heroDropDown = null!;
    [TransformPath("ctrl_PetFrg/dropdown")] private readonly DropDown _petDropDown = null!;

    public override void Init()
    {
        base.Init();
        Bind("ctrl_Coin", "input_ID", amount => $"addmoney 2 {amount}");
        Bind("ctrl_Gold", "input_ID", amount => $"addmoney 1 {amount}");
        Bind("ctrl_Score", "input_ID", trophies => $"setscore {trophies}");

        // The options are built from this list in the same order, so the chosen place is also the
        // place in the list. It is read at the click, not when the row is bound.
        List<Hero> heroes = SqliteHelper.DB.GetTableRuntime().ToSearch<Hero>("*");
        _heroDropDown.Options = [.. heroes.Select(hero => AnalysisInTranslate.GetTableInTranslate(Hub.ChooseHeroData.GetHeroName(hero.Id)))];
        Bind("ctrl_HeroFrg", "input_num", count => $"addheropiece {heroes[_heroDropDown.Value].Id} {count}");

        // Pets whose first skin has no row are dropped before the options are made. Dropping them
        // only from the options would shift the places, and the command would name another pet.
        List<(int Id, Petskin? Skin)> pets = SqliteHelper.DB.GetTableRuntime().ToSearch<Pet>("*")
            .Select(pet => (pet.Id, Skin: SqliteHelper.DB.FindRow<Petskin>(pet.PetSkin.FirstOrDefault())))
            .Where(pet => pet.Skin is not null).ToList();
        _petDropDown.Options = [.. pets.Select(pet => AnalysisInTranslate.GetTableInTranslate(pet.Skin!.Name))];
        Bind("ctrl_PetFrg", "input_num", count => $"addpetpiece {pets[_petDropDown.Value].Id} {count}");
    }

    private void Bind(string row, string field, Func<int, string> command)
    {
        InputField input = Transform.Need<InputField>($"{row}/{field}");
        Transform.Need<IButton>($"{row}/btn_AddItem").onClick.AddListener(() =>
        {
            // Text that is no whole number, or too large for an int, sends nothing. With 50 typed,
            // the coin row sends "addmoney 2 50".
            if (int.TryParse(input.text, out int number)) Window_GMPanel.ReqGMCommit(command(number));
        });
    }
}
