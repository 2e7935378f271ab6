/*
 * Checks the numbers in the descriptions of pet skills, first by the bare calculation, then in
 * texts built from the real tables. The tables must be opened before a row or a text is looked up.
 */
using Valley.Client;
using Valley.Foundation;
using Valley.Tests.Engine;

namespace Valley.Tests.Client;

public sealed class PetSkillTextTests : EngineTest
{
    /// <summary>Per mille in the tables, rounded to thousandths on the way.</summary>
    [Fact]
    public void Values_grow_with_the_level()
    {
        PetDate pet = new();
        // Nine decimal places forgive the noise of floating point but not a thousandth too many,
        // such as 0.161.
        Assert.Equal(0.16, pet.Calculate1(100, 50, 100, 3), 9);
        Assert.Equal(0.4, pet.Calculate3(200, 500, 3), 9);
    }

    [Fact]
    public void A_text_tells_the_numbers_of_its_level_and_what_the_last_one_brought()
    {
        BuiltContent.OpenTables();
        Pet pet = SqliteHelper.DB.FindRow<Pet>(1001)!;
        int text = SqliteHelper.DB.FindRow<Skillinfo>(pet.Skill)!.SkillDescribe;
        string plain = new PetDate().GetskillValue(text, pet.Id, 2, Upgrade: false), gains = new PetDate().GetskillValue(text, pet.Id, 2, Upgrade: true);
        Assert.DoesNotContain("[", plain);
        // Cuts out any gain that merely repeats the whole plain text, so a real "(+" must be left
        // for the test to pass.
        Assert.Contains("(+", gains.Replace("(+" + plain, ""));
        Assert.NotEqual(plain, new PetDate().GetskillValue(text, pet.Id, 3, Upgrade: false));
        // A pet without a match yields this fixed text, "not found", and no exception.
        Assert.Equal("没有找到", new PetDate().GetskillValue(text, 9, 1, Upgrade: false));
    }

    [Fact]
    public void No_bracket_stands_in_another()
    {
        BuiltContent.OpenTables();
        foreach (ELanguage language in (ELanguage[])[ELanguage.English, ELanguage.Chinese])
        {
            Languages.Use(language);
            foreach (Pet pet in SqliteHelper.DB.GetTable<Pet>())
            {
                int text = SqliteHelper.DB.FindRow<Skillinfo>(pet.Skill)!.SkillDescribe;
                // Matches an opening bracket that meets another before any closing one: "(+5("
                // fails the test, "(a)(b)" passes.
                Assert.DoesNotMatch(@"\([^)]*\(", PetDate.PaintGains(new PetDate().GetskillValue(text, pet.Id, 2, Upgrade: true)));
            }
        }
    }
}
