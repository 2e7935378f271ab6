/*
 * Defines Point, the mutable struct that other cases also use, and checks how structs behave when
 * assigned, boxed, nested, hashed and made nullable. The methods of Structs change one variable
 * and then print it beside its copies, so the string shows which storage was touched. Compiled
 * does the same kind of work with framework structs and a tuple.
 */
using System.Numerics;

namespace Sample.Cases;

/// <summary>
/// Move and the writable fields change the instance they are used on, so a caller sees the effect
/// only when that is a variable, element or ref, not a copy. Equality and hash both use X and Y, so
/// a dictionary finds a key by value.
/// </summary>
public struct Point(int x, int y) : IEquatable<Point>
{
    public int X = x;
    public int Y = y;

    public readonly int Sum => X + Y;

    /// <summary>
    /// Not readonly, because it writes to the instance itself.
    /// </summary>
    public void Move(int by)
    {
        X += by;
        Y += by;
    }

    public static Point operator +(Point a, Point b) => new(a.X + b.X, a.Y + b.Y);

    public readonly bool Equals(Point other) => X == other.X && Y == other.Y;

    public override readonly bool Equals(object? other) => other is Point point && Equals(point);

    public override readonly int GetHashCode() => X * 31 + Y;

    public override readonly string ToString() => $"({X},{Y})";
}

public static class Structs
{
    private struct Box
    {
        public Point From, To;
        public string Name;
        public int[] Marks;
    }

    private struct Plain
    {
        public int A;
        public double B;
    }

    private readonly struct Nothing
    {
        public override string ToString() => "nothing";
    }

    public static object WithoutFields()
    {
        Nothing[] several = [default, new()];
        object boxed = several[1];
        // Nothing inherits ValueType.Equals, which finds two values of the same fieldless type
        // equal.
        return $"{several[0]} {boxed} {boxed.Equals(several[0])}";
    }

    public static object Copying()
    {
        Point a = new(1, 2);
        Point b = a;
        b.Move(5);
        // An alias, not a copy: setting c.X makes a (9,2).
        ref Point c = ref a;
        c.X = 9;
        Point[] list = [a, b, new()];
        list[2].Move(3);
        Point first = list[0];
        first.X = 100;
        // Boxing takes a copy, so boxed stays (6,7), with Sum 13, when b.X becomes -1.
        object boxed = b;
        b.X = -1;
        return $"{a} {b} {string.Join(' ', list)} {first} {boxed} {((Point)boxed).Sum} {(a + b).ToString()} {default(Point)}";
    }

    public static object Nesting()
    {
        Box box = new() { From = new Point(1, 1), Name = "n", Marks = [4] };
        box.To.Move(7);
        box.From.X++;
        // Copies both points, but Marks is a reference: the increment through list[1] below also
        // shows in box.Marks[0], which becomes 5.
        Box other = box;
        other.To.Y = 0;
        Change(ref box.To);
        // The list stores copies of both boxes, taken after Change, so list[0].To is (7,-1) and
        // list[1].To is (7,0).
        List<Box> list = new() { box, other };
        list[1].Marks[0]++;
        return $"{box.From}{box.To}{other.To}{list[0].To}{list[1].To}{box.Marks[0]}{box.Name}";
    }

    /// <summary>
    /// The old Y is read before the assignment, so (7,7) becomes (7,-1) in the caller's variable.
    /// </summary>
    private static void Change(ref Point point) => point = new Point(point.Y, -1);

    public static object Collections()
    {
        Dictionary<Point, string> found = new() { [new Point(1, 2)] = "a" };
        found[new Point(3, 4)] = "b";
        bool has = found.TryGetValue(new Point(1, 2), out string? value), none = found.ContainsKey(new Point(2, 1));
        List<Point> points = new();
        for (int i = 0; i < 3; i++) points.Add(new Point(i, i * i));
        int sum = 0;
        // The points are (0,0), (1,1) and (2,4), so the sum is 0 + 2 + 6 = 8.
        foreach (Point point in points) sum += point.Sum;
        return $"{has}{value}{none}{sum}{points[2]}{points.Contains(new Point(1, 1))}{found.Count}";
    }

    public static object Defaults()
    {
        Plain a = new() { A = 1, B = 2 };
        Plain b = a;
        // Plain defines no Equals, so the inherited one compares A and B by value: true here,
        // false once b.B is 3.
        bool same = a.Equals(b);
        b.B = 3;
        return $"{same} {a.Equals(b)} {a.GetHashCode() == new Plain { A = 1, B = 2 }.GetHashCode()}";
    }

    public static object Maybe()
    {
        int? none = null, some = 5;
        Point? point = new Point(1, 2), nowhere = null;
        Mood? mood = Mood.Happy;
        // Lifted operators pass null on: some + none prints as empty text, while none < 3 is
        // false. Boxing an empty nullable gives a null reference.
        return $"{none ?? 3} {some + none} {some * 2} {some.HasValue} {point?.X} {nowhere?.Sum} {point!.Value} {nowhere.GetValueOrDefault()} {mood} {some == 5} {none < 3} {(object?)nowhere is null} {point is { X: 1 }}";
    }

    public static object Compiled()
    {
        Vector3 a = new(1, 2, 3);
        // Gives (3,4,6); with Y then set to 10, the dot product is 3 + 20 + 18 = 41.
        Vector3 b = a * 2 + Vector3.UnitX;
        b.Y = 10;
        DateTime day = new DateTime(2024, 2, 28).AddDays(2);
        TimeSpan span = day - new DateTime(2024, 1, 1);
        (int Left, string Right) pair = (3, "x");
        pair.Left++;
        return $"{b.X} {b.Y} {Vector3.Dot(a, b)} {a.Length():F3} {day:yyyy-MM-dd} {span.TotalDays} {pair} {pair.Left} {a == b}";
    }
}
