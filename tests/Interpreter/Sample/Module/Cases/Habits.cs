using System.Collections;

namespace Sample.Cases;

/// <summary>Things that ordinary game code does without thinking about them.</summary>
public static class Habits
{
    private sealed class Hero(string name) : ICloneable
    {
        public string Name { get; set; } = name;
        public Point Place;
        public int[] Levels = [1, 2];

        public int this[int i] => Levels[i];

        public object Clone() => MemberwiseClone();

        public override string ToString() => $"{base.ToString()}:{Name}";

        public static implicit operator string(Hero hero) => hero.Name;

        public static explicit operator int(Hero hero) => hero.Place.X;
    }

    private sealed class ByName : IComparer<Hero>, IEqualityComparer<Hero>
    {
        public int Compare(Hero? a, Hero? b) => string.CompareOrdinal(a!.Name, b!.Name);

        public bool Equals(Hero? a, Hero? b) => a!.Name == b!.Name;

        public int GetHashCode(Hero hero) => hero.Name.GetHashCode();
    }

    public static object Copies()
    {
        Hero hero = new("a");
        Hero twin = (Hero)hero.Clone();
        twin.Name = "b";
        twin.Place.X += 4;
        twin.Levels[0] = 9;
        string name = hero;
        return $"{hero} {twin} {hero.Place} {twin.Place} {hero[0]} {name} {(int)twin} {hero.Equals(twin)} {new object() is not null}";
    }

    public static object Orders()
    {
        List<Hero> heroes = [new("c"), new("a"), new("b"), new("a")];
        heroes.Sort(new ByName());
        HashSet<Hero> set = new(heroes, new ByName());
        return string.Join(' ', heroes) + set.Count + heroes.Distinct(new ByName()).Count() + heroes.BinarySearch(new Hero("b"), new ByName());
    }

    public static object Tuples()
    {
        List<(string Name, Point Place, Hero Who)> list = [("x", new Point(1, 2), new Hero("h"))];
        list.Add(("y", default, new Hero("i")));
        string all = "";
        foreach ((string name, Point place, Hero who) in list) all += name + place + who.Name;
        Dictionary<(int, int), Hero> grid = new() { [(1, 2)] = list[0].Who };
        (int a, int b) = (3, 4);
        (a, b) = (b, a);
        return all + grid.ContainsKey((1, 2)) + grid.TryGetValue((2, 1), out Hero? none) + (none is null) + a + b + (grid.TryGetValue((1, 2), out Hero? some) ? some.Name : "");
    }

    public static object Parameters()
    {
        Divide(17, 5, out int rest, out _);
        int number = 3;
        ref int same = ref Pick(ref number, ref rest);
        same = 50;
        return $"{rest} {number} {Sum()} {Sum(1, 2, 3)} {Named(second: "b")} {Local(2)}";

        int Local(int depth) => depth == 0 ? rest : Local(depth - 1) + number;
    }

    private static int Divide(int a, int b, out int rest, out Hero? nobody)
    {
        nobody = null;
        rest = a % b;
        return a / b;
    }

    private static ref int Pick(ref int a, ref int b) => ref a > b ? ref a : ref b;

    private static int Sum(params int[] numbers) => numbers.Sum();

    private static string Named(string first = "a", string second = "", Mood mood = Mood.Happy) => first + second + mood;

    public static object Patterns()
    {
        string all = "";
        foreach (object? one in new object?[] { 5, -5, "text", 'c', 2.5, new Hero("z"), null, new[] { 1, 2, 3 }, Mood.Sad, new Point(0, 7), new List<int>() })
        {
            all += one switch
            {
                int and > 0 => "positive",
                int n => n.ToString(),
                string { Length: var length } => length.ToString(),
                char c when char.IsLetter(c) => "letter",
                double or float => "real",
                Hero { Name: ['z', ..] } hero => hero.Name,
                int[] and [1, .., var last] => "ends with " + last,
                Mood.Sad => "sad",
                Point(X: 0, Y: var y) => "on the axis " + y,
                null => "nothing",
                IList => "list",
                _ => "?",
            };
            all += ",";
        }
        return all;
    }

    private static void Deconstruct(this Point point, out int X, out int Y) => (X, Y) = (point.X, point.Y);

    public static object Routines()
    {
        string log = "";
        IEnumerator routine = Steps(text => log += text);
        while (routine.MoveNext()) log += routine.Current ?? "-";
        return log;
    }

    private static IEnumerator Steps(Action<string> say)
    {
        say("a");
        yield return null;
        for (int i = 0; i < 2; i++)
        {
            say("b" + i);
            yield return i;
        }
        if (DateTime.MinValue.Year == 1) yield break;
        say("never");
    }

    public static object Decimals()
    {
        decimal price = 19.99m, total = 0;
        for (int i = 0; i < 3; i++) total += price * i;
        return $"{total} {Math.Round(total / 7, 2)} {(int)total} {total > 50} {new Guid("00000000-0000-0000-0000-000000000001")} {TimeSpan.FromMinutes(90):hh\\:mm}";
    }

    public static object Jumps()
    {
        int i = 0, found = 0;
        again:
        for (int k = 0; k < 5; k++)
        {
            for (int m = 0; m < 5; m++)
            {
                if (k * m == 6) goto done;
                found += k ^ m;
            }
        }
        done:
        if (++i < 3) goto again;
        return found;
    }
}
