using Valley.Foundation;

namespace Valley.Tests.Foundation;

public sealed class ExpressionTests
{
    [Theory]
    [InlineData("1+2*3", 7)]
    [InlineData("(1+2)*3", 9)]
    [InlineData("10/4", 2.5)]
    [InlineData("2^3^2", 512)]
    [InlineData("8-3-2", 3)]
    [InlineData("-7%3", -1)]
    [InlineData("1/0", double.PositiveInfinity)]
    public void Expressions_have_their_value(string expression, double value) => Assert.Equal(value, RPN.Calculate(expression));

    [Theory]
    [InlineData("")]
    [InlineData("2*-3")]
    [InlineData("2 + 3")]
    [InlineData("(1+2")]
    [InlineData("1+2)")]
    public void What_is_no_expression_is_told(string expression) =>
        Assert.Equal($"表达式格式不正确！{expression}", Assert.Throws<FormatException>(() => RPN.Calculate(expression)).Message);
}
