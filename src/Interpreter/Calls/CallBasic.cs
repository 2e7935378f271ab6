/*
 * Answers the three basic methods for an interpreted object from its type name and ObjectBasics,
 * choosing by name at each execution.
 */
namespace Valley.Interpreter;

/// <summary>What every object does when its class says "base.ToString()", "base.Equals()" or "base.GetHashCode()".</summary>
internal sealed class CallBasic(string name, int[] places, int to) : Producer(to)
{
    public override Instruction? Execute(Frame frame)
    {
        InterpretedObject self = (InterpretedObject)frame.At(places[0]).Ref!;
        // Equals leaves 1 or 0 as an int; a name other than the first two gets the hash.
        if (name == nameof(ToString)) frame.At(To).Ref = self.Type.FullName;
        else if (name == nameof(Equals)) frame.Value<int>(To) = ObjectBasics.AreSame(self, frame.At(places[1]).Ref) ? 1 : 0;
        else frame.Value<int>(To) = ObjectBasics.PlainHash(self);
        return Next;
    }
}
