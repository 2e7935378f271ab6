/*
 * Builds one small instruction for each of the three basic methods of an interpreted object, so
 * that the name is compared once, in Make, and not at each execution.
 */
namespace Valley.Interpreter;

/// <summary>What every object does when its class says "base.ToString()", "base.Equals()" or "base.GetHashCode()".</summary>
internal static class CallPlain
{
    /// <summary>
    /// Only Equals reads places[1], the object to compare with; the other two need just the object
    /// itself in places[0]. An unknown name fails here, before anything runs.
    /// </summary>
    public static Instruction Make(string name, int[] places, int to) => name switch
    {
        nameof(ToString) => new Text(places[0], to),
        nameof(Equals) => new Sameness(places[0], places[1], to),
        nameof(GetHashCode) => new Hash(places[0], to),
        _ => throw new InterpreterException($"No object has a plain {name}."),
    };

    private static InterpretedObject Self(Frame frame, int at) => (InterpretedObject)frame.At(at).Ref!;

    private sealed class Text(int self, int to) : Producer(to)
    {
        public override Instruction? Execute(Frame frame)
        {
            frame.At(To).Ref = Self(frame, self).Type.FullName;
            return Next;
        }
    }

    private sealed class Sameness(int self, int other, int to) : Producer(to)
    {
        public override Instruction? Execute(Frame frame)
        {
            // The frame holds a truth value as an int, 1 or 0.
            frame.Value<int>(To) = ObjectBasics.AreSame(Self(frame, self), frame.At(other).Ref) ? 1 : 0;
            return Next;
        }
    }

    private sealed class Hash(int self, int to) : Producer(to)
    {
        public override Instruction? Execute(Frame frame)
        {
            frame.Value<int>(To) = ObjectBasics.PlainHash(Self(frame, self));
            return Next;
        }
    }
}
