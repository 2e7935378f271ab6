/*
 * Defines two enums and tests what depends on their names and values: text, collections, parsing
 * and switching. Mood has a negative value and gaps, and Sides combines flags in a byte, so
 * undefined values, order and joined names come into play.
 */
namespace Sample.Cases;

public enum Mood { Sad = -1, Plain, Happy = 5 }

[Flags]
public enum Sides : byte { None = 0, Left = 1, Right = 2, Top = 4, Both = Left | Right }

public static class Enums
{
    public static object Names()
    {
        Mood mood = Mood.Happy;
        object boxed = mood;
        Sides sides = Sides.Left | Sides.Top;
        // sides prints as "Left, Top", while 77 and 64 match no name and print as numbers.
        return $"{mood} {boxed} {(int)mood} {(Mood)77} {sides} {Sides.Both} {(Sides)64} {boxed is Mood.Happy} {boxed.Equals(Mood.Happy)} {sides.HasFlag(Sides.Top)} {mood.ToString()} {mood.CompareTo(Mood.Sad)}";
    }

    public static object Lists()
    {
        Dictionary<Mood, int> count = new() { [Mood.Sad] = 1, [Mood.Happy] = 2 };
        count[Mood.Sad] += 5;
        List<Mood> moods = new() { Mood.Happy, Mood.Plain };
        string all = "";
        foreach (Mood mood in moods) all += mood + " ";
        // GetValues sorts by the unsigned value, so Sad with -1 comes last: Plain, Happy, Sad.
        foreach (Mood mood in Enum.GetValues<Mood>()) all += mood + ";";
        foreach (KeyValuePair<Mood, int> pair in count) all += $"{pair.Key}={pair.Value},";
        return all + moods.Contains(Mood.Plain) + moods.IndexOf(Mood.Plain);
    }

    public static object Parsing()
    {
        // A failed parse sets the default, so other is 0, which is Plain.
        bool known = Enum.TryParse("happy", true, out Mood mood), unknown = Enum.TryParse("Grim", out Mood other);
        return $"{known} {mood} {unknown} {other} {Enum.Parse<Mood>("Sad")} {Enum.IsDefined(Mood.Sad)} {Enum.IsDefined(typeof(Mood), 3)} {string.Join(',', Enum.GetNames<Mood>())} {Enum.GetName(Mood.Happy)}";
    }

    public static object Switching()
    {
        string result = "";
        // The values 1 to 4 have no name but are stepped through too, giving sp----h.
        for (Mood mood = Mood.Sad; mood <= Mood.Happy; mood++)
        {
            switch (mood)
            {
                case Mood.Sad: result += "s"; break;
                case Mood.Plain: result += "p"; break;
                case Mood.Happy: result += "h"; break;
                default: result += "-"; break;
            }
        }
        return result;
    }
}
