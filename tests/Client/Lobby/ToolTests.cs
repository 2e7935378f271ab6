/*
 * Checks small helpers on their edge cases: identity numbers, ages, count-downs and the copying of
 * folders. No hub or engine is set up.
 */
using Valley.Client;

namespace Valley.Tests.Client;

public sealed class ToolTests
{
    /// <summary>
    /// The refused ones contain 30 February 1990, the year 3090, a leading 0, and only 15 digits.
    /// The closing X passes in either case.
    /// </summary>
    [Theory]
    [InlineData("11010519900228123X", true)]
    [InlineData("11010519900228123x", true)]
    [InlineData("110105199002301234", false)]
    [InlineData("110105309002281234", false)]
    [InlineData("010105199002281234", false)]
    [InlineData("110105900228123", false)]
    public void Only_numbers_of_people_pass(string number, bool isPossible) => Assert.Equal(isPossible, IdentityNumber.TryGetAge(number, out _));

    [Theory]
    [InlineData(2026, 2, 27, 25)]
    [InlineData(2026, 2, 28, 26)]
    public void Years_count_from_the_birthday_on(int year, int month, int day, int age) =>
        Assert.Equal(age, IdentityNumber.AgeOn(new DateOnly(year, month, day), new DateOnly(2000, 2, 28)));

    /// <summary>
    /// Hours go on past a day: 90061 seconds are 25 hours, 1 minute and 1 second.
    /// </summary>
    [Theory]
    [InlineData(59, "00:00:59")]
    [InlineData(90061, "25:01:01")]
    [InlineData(360000, "100:00:00")]
    public void Count_downs_do_not_wrap_their_hours(long seconds, string text) => Assert.Equal(text, VqTools.GetTimeData(seconds));

    [Fact]
    public void A_folder_is_not_copied_into_itself()
    {
        string folder = Directory.CreateTempSubdirectory("valley-").FullName;
        File.WriteAllText(Path.Combine(folder, "a.txt"), "a");
        Assert.Throws<IOException>(() => VqTools.CopyDirectory(folder, Path.Combine(folder, "copy")));
        // Only a.txt may be there, so the refusal has to come before the target folder is created.
        Assert.Single(Directory.GetFileSystemEntries(folder));
        Directory.Delete(folder, recursive: true);
    }
}
