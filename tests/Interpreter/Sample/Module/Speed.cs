namespace Sample;

public static class Speed
{
    public static int Add(int a, int b) => a + b;

    public static int Fibonacci(int n) => n < 2 ? n : Fibonacci(n - 1) + Fibonacci(n - 2);

    public static long Loop(int count)
    {
        long sum = 0;
        for (int i = 0; i < count; i++) sum += i;
        return sum;
    }
}
