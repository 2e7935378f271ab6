/*
 * Tests which member a call reaches in a family of types, through virtual, hidden and default
 * interface methods, and also equality, casts, static constructors and records. Inheritance,
 * Hiding, Equality and Casting share the nested Shape types; StaticConstructors and Records have
 * types of their own.
 */
namespace Sample.Cases;

public static class Classes
{
    private interface IShape
    {
        string Name { get; }

        double Area();

        string Describe() => $"{Name} of {Area():F1}";
    }

    private interface IRound : IShape
    {
        /// <summary>
        /// Replaces the default body for types that implement IRound, so a Circle gives "round"
        /// even when called through IShape.
        /// </summary>
        string IShape.Describe() => "round";
    }

    private abstract class Shape(string name) : IShape, IComparable<Shape>
    {
        /// <summary>
        /// Raised in Square's constructor, which Tile and Mosaic run too; circles are not counted.
        /// </summary>
        public static int Made;

        public string Name { get; } = name;

        public abstract double Area();

        public virtual string Kind => "shape";

        public int CompareTo(Shape? other) => Area().CompareTo(other!.Area());

        public override string ToString() => $"{Kind} {Name}";

        public override bool Equals(object? other) => other is Shape shape && shape.Name == Name;

        /// <summary>
        /// Equal names have equal lengths, so equal shapes share a hash. "square" and "circle" both
        /// give 6, and Equals has to tell them apart.
        /// </summary>
        public override int GetHashCode() => Name.Length;
    }

    private class Square : Shape
    {
        private readonly double _side;

        public Square(double side) : base("square")
        {
            _side = side;
            Made++;
        }

        public override double Area() => _side * _side;

        public override string Kind => base.Kind + "!";

        public virtual string Secret() => "old";
    }

    private sealed class Circle(double radius) : Shape("circle"), IRound
    {
        public override double Area() => Math.PI * radius * radius;
    }

    private class Tile(double side) : Square(side)
    {
        /// <summary>
        /// Opens a second virtual slot: Mosaic overrides this one, while a call through Square
        /// still gives "old".
        /// </summary>
        public new virtual string Secret() => "new";
    }

    private sealed class Mosaic() : Tile(3)
    {
        public override string Secret() => "newest";
    }

    public static object Inheritance()
    {
        List<Shape> shapes = new() { new Square(2), new Circle(1), new Tile(1.5) };
        // Sorts by area through CompareTo: the tile with 2.25, the circle with about 3.14, the
        // square with 4.
        shapes.Sort();
        string all = "";
        foreach (Shape shape in shapes) all += $"{shape} {((IShape)shape).Describe()}; ";
        return all + Shape.Made;
    }

    public static object Hiding()
    {
        Mosaic mosaic = new();
        return mosaic.Secret() + ((Tile)mosaic).Secret() + ((Square)mosaic).Secret();
    }

    public static object Equality()
    {
        Shape a = new Square(1), b = new Square(2), c = new Circle(1);
        // a and b are equal by name, so the set holds 2 shapes, and it finds a circle of any
        // radius.
        HashSet<Shape> seen = new() { a, b, c };
        object some = a;
        return $"{a.Equals(b)} {a == b} {seen.Count} {seen.Contains(new Circle(9))} {some is Square} {some is Circle} {some as IShape is not null} {Equals(a, b)} {ReferenceEquals(some, a)} {a.GetHashCode()}";
    }

    public static object Casting()
    {
        object text = "text", shape = new Square(1);
        try
        {
            // Fails, as a Square is no Circle, and the handler gives textTrue.
            return (Circle)shape;
        }
        catch (InvalidCastException)
        {
            return text is string { Length: 4 } s ? s + (shape is Shape { Name: "square" } and not Circle) : "";
        }
    }

    private static class Started
    {
        public static readonly List<string> Log = [];
        /// <summary>
        /// Static fields are set in written order, so Log has to stand above Value, whose Note call
        /// adds to it. The constructor body runs after both, and Value stays 1 while Log holds two
        /// entries.
        /// </summary>
        public static int Value = Note("field");

        static Started() => Note("constructor");

        private static int Note(string what)
        {
            Log.Add(what);
            return Log.Count;
        }
    }

    public static object StaticConstructors() => Started.Value + string.Join(' ', Started.Log);

    private record Person(string Name, int Age)
    {
        public string? Title { get; init; }
    }

    private sealed record Knight(string Name, int Age, Person Squire) : Person(Name, Age);

    public static object Records()
    {
        Person a = new("Ann", 30);
        Person b = a with { Age = 31, Title = "Dr" };
        (string name, int age) = b;
        return $"{a} {b} {a == new Person("Ann", 30)} {a.Equals(b)} {name}{age} {new Knight("K", 50, a)} {a.GetHashCode() == new Person("Ann", 30).GetHashCode()}";
    }
}
