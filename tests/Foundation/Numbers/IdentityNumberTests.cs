using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class IdentityNumberTests
{
    [Theory]
    [InlineData("11010519900228123X", true)]
    [InlineData("11010519900228123x", true)]
    [InlineData("110105199002301234", false)]
    [InlineData("110105309002281234", false)]
    [InlineData("010105199002281234", false)]
    [InlineData("110105900228123", false)]
    public void Only_numbers_of_people_pass(string number, bool isPossible) => Assert.Equal(isPossible, IdentityNumber.TryGetAge(number, new DateOnly(2026, 1, 1), out _));

    [Theory]
    [InlineData(2026, 2, 27, 25)]
    [InlineData(2026, 2, 28, 26)]
    public void Years_count_from_the_birthday_on(int year, int month, int day, int expected)
    {
        IdentityNumber.TryGetAge("110105200002281234", new DateOnly(year, month, day), out int age);
        Assert.Equal(expected, age);
    }
}
