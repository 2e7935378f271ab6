namespace Sample;

/// <summary>Two ways to the same methods: one is looked up as the code is read, the other as it runs.</summary>
public static class Meetings
{
    private interface ISteps
    {
        int A();

        int B();

        int C();

        int D();
    }

    private readonly struct Steps : ISteps
    {
        int ISteps.A() => 1;

        int ISteps.B() => 2;

        int ISteps.C() => 3;

        int ISteps.D() => 4;
    }

    public static int Known() => Count(new Steps());

    public static int Unknown()
    {
        ISteps steps = new Steps();
        return steps.A() + steps.B() + steps.C() + steps.D();
    }

    private static int Count<T>(T steps) where T : ISteps => steps.A() + steps.B() + steps.C() + steps.D();
}
