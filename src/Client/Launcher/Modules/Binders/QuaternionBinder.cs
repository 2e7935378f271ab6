/*
 * Keeps a Quaternion in four slots and has its common operations done by compiled code. Write and
 * Read carry the value between the two forms, while Redirect registers the operations on the
 * domain. It also covers methods of Vector3 and Angles that take or return a turn.
 */
using System.Numerics;
using Valley.Engine;
using Valley.Interpreter;

namespace Valley.Client;

public sealed class QuaternionBinder : ValueBinder<Quaternion>
{
    /// <summary>
    /// One slot each for X, Y, Z and W; Write and Read must keep this same order.
    /// </summary>
    public override int Size => 4;

    public override void Write(in Quaternion value, Span<Slot> slots) => FloatSlots.Put(slots, value.X, value.Y, value.Z, value.W);

    public override Quaternion Read(ReadOnlySpan<Slot> slots) =>
        new(FloatSlots.At(slots, 0), FloatSlots.At(slots, 1), FloatSlots.At(slots, 2), FloatSlots.At(slots, 3));

    public override void Redirect(InterpreterDomain domain)
    {
        NativeOperations native = new(domain, typeof(Quaternion));
        native.Make((float x, float y, float z, float w) => new Quaternion(x, y, z, w));
        // The product of two turns depends on their order, so a and b must not be swapped.
        native.Do("op_Multiply", (Quaternion a, Quaternion b) => a * b);
        // Compares the parts: q and -q are unequal, though they turn a vector alike.
        native.Do("op_Equality", (Quaternion a, Quaternion b) => a == b);
        native.Do("op_Inequality", (Quaternion a, Quaternion b) => a != b);
        native.Do(nameof(Quaternion.Dot), (Quaternion a, Quaternion b) => Quaternion.Dot(a, b));
        native.Do(nameof(Quaternion.CreateFromYawPitchRoll), (float up, float right, float forward) => Quaternion.CreateFromYawPitchRoll(up, right, forward));
        native.Get(nameof(Quaternion.Identity), Quaternion.Identity);

        // Members are looked up on the type given here, so methods declared elsewhere need a
        // NativeOperations of their own. The Quaternion parameter picks the right overload of
        // Transform.
        NativeOperations places = new(domain, typeof(Vector3));
        places.Do(nameof(Vector3.Transform), (Vector3 place, Quaternion turn) => Vector3.Transform(place, turn));

        NativeOperations angles = new(domain, typeof(Angles));
        angles.Do(nameof(Angles.Between), (Quaternion from, Quaternion to) => Angles.Between(from, to));
        angles.Do(nameof(Angles.FromEuler), (Vector3 degrees) => Angles.FromEuler(degrees));
        angles.Do(nameof(Angles.ToEuler), (Quaternion turn) => Angles.ToEuler(turn));
    }
}
