/*
 * Tests delegates: closures, events, joining and removing, method groups and recursion. Several
 * cases gather the effects of the calls in a captured local, a list or a ref argument, so a call
 * that is missed, repeated or out of order changes the result.
 */
namespace Sample.Cases;

public static class Callbacks
{
    private delegate void Change(ref int value);

    private sealed class Button
    {
        public event Action<string>? Clicked;

        public event EventHandler? Closed;

        public void Click(string by)
        {
            Clicked?.Invoke(by);
            Closed?.Invoke(this, EventArgs.Empty);
        }
    }

    public static object Closures()
    {
        int total = 0;
        List<Action> actions = new();
        for (int i = 0; i < 3; i++)
        {
            int copy = i;
            // copy is new in each round, but i is one variable and is 3 when the actions run: 3 +
            // 13 + 23 = 39, so the case gives 1 + 2 + 39 = 42.
            actions.Add(() => total += copy * 10 + i);
        }
        foreach (Action action in actions) action();
        Func<int, Func<int, int>> add = a => b => a + b + total;
        return add(1)(2);
    }

    public static object Events()
    {
        string log = "";
        Button button = new();
        Action<string> first = by => log += "1" + by;
        button.Clicked += first;
        button.Clicked += Second;
        button.Closed += (sender, _) => log += sender is Button;
        button.Click("a");
        button.Clicked -= first;
        button.Click("b");
        // Delegates are equal by target and method, so this finds the Second added above. Clicked
        // is then null at the third click, and only Closed adds to the log.
        button.Clicked -= Second;
        button.Click("c");
        return log;

        void Second(string by) => log += "2" + by;
    }

    public static object OwnKinds()
    {
        Change twice = (ref int value) => value *= 2;
        Change? both = twice + ((ref int value) => value++);
        int number = 5;
        both!(ref number);
        // both took 5 to 10 and then 11; with twice gone only the increment is left, giving 12.
        both -= twice;
        both!(ref number);
        return number;
    }

    public static object Groups()
    {
        Func<string, int> length = int.Parse;
        // The delegate holds "abc" as the first argument of the static method, and gives 6.
        Func<int> extension = "abc".Twice;
        List<int> list = new();
        Action<int> add = list.Add;
        add(length("12"));
        add(extension());
        return string.Join(' ', list);
    }

    private static int Twice(this string text) => text.Length * 2;

    public static object Parts()
    {
        Func<int, int> twice = number => number * 2, both = twice + (number => number + 1);
        return $"{both.GetInvocationList().Sum(part => ((Func<int, int>)part)(-3))} {twice.Equals(twice)} {twice.Equals(both)}";
    }

    public static object Recursion()
    {
        // Has to be assigned before the lambda names it; the lambda reads the variable when
        // called, not when made.
        Func<int, int> factorial = null!;
        factorial = n => n <= 1 ? 1 : n * factorial(n - 1);
        return factorial(10);
    }
}
