/*
 * Calls static methods with arguments in both forms and checks fixed results, naming the type once
 * as Numbers and once as Sample.Numbers.
 */
using Valley.Interpreter;

namespace Valley.Tests.Interpreter;

public sealed class NumberTests
{
    [Theory]
    [InlineData("Debug")]
    [InlineData("Release")]
    public void StaticMethodsCalculate(string form)
    {
        InterpreterDomain domain = SampleModule.Load(form);
        Assert.Equal(5, domain.Invoke("Numbers", "Add", 2, 3));
        Assert.Equal(832040, domain.Invoke("Sample.Numbers", "Fibonacci", 30));
        Assert.Equal(49999995000000L, domain.Invoke("Numbers", "Loop", 10_000_000));
    }
}
