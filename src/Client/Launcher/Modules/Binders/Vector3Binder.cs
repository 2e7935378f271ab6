/*
 * Keeps a Vector3 in three slots, in the order X, Y, Z, and has its common operations done by
 * compiled code. Write and Read are each other's reverse, and Redirect registers the delegates
 * under the names the operators have in metadata. Transform by a Quaternion is registered by
 * QuaternionBinder.
 */
using System.Numerics;
using Valley.Interpreter;

namespace Valley.Client;

public sealed class Vector3Binder : ValueBinder<Vector3>
{
    public override int Size => 3;

    public override void Write(in Vector3 value, Span<Slot> slots) => FloatSlots.Put(slots, value.X, value.Y, value.Z);

    public override Vector3 Read(ReadOnlySpan<Slot> slots) => new(FloatSlots.At(slots, 0), FloatSlots.At(slots, 1), FloatSlots.At(slots, 2));

    public override void Redirect(InterpreterDomain domain)
    {
        NativeOperations native = new(domain, typeof(Vector3));
        native.Make((float x, float y, float z) => new Vector3(x, y, z));
        // A Vector2 counts as one argument here, however many slots it fills, so this goes through
        // the Make for two parameters.
        native.Make((Vector2 flat, float z) => new Vector3(flat, z));
        native.Do("op_Addition", (Vector3 a, Vector3 b) => a + b);
        native.Do("op_Subtraction", (Vector3 a, Vector3 b) => a - b);
        native.Do("op_Multiply", (Vector3 a, float b) => a * b);
        native.Do("op_Multiply", (float a, Vector3 b) => a * b);
        native.Do("op_Division", (Vector3 a, float b) => a / b);
        native.Do("op_UnaryNegation", (Vector3 a) => -a);
        // Exact comparison of the parts, without tolerance: results of arithmetic that differ by a
        // rounding step are unequal.
        native.Do("op_Equality", (Vector3 a, Vector3 b) => a == b);
        native.Do("op_Inequality", (Vector3 a, Vector3 b) => a != b);
        native.Do(nameof(Vector3.Dot), (Vector3 a, Vector3 b) => Vector3.Dot(a, b));
        // Swapping the operands flips the sign: X cross Y is Z, Y cross X is -Z.
        native.Do(nameof(Vector3.Cross), (Vector3 a, Vector3 b) => Vector3.Cross(a, b));
        native.Do(nameof(Vector3.Distance), (Vector3 a, Vector3 b) => Vector3.Distance(a, b));
        native.Do(nameof(Vector3.Normalize), (Vector3 a) => Vector3.Normalize(a));
        native.Ask(nameof(Vector3.Length), (Vector3 a) => a.Length());
        // Takes no square root, so it suits comparing lengths: (1, 2, 2) gives 9, where Length
        // gives 3.
        native.Ask(nameof(Vector3.LengthSquared), (Vector3 a) => a.LengthSquared());
        native.Get(nameof(Vector3.One), Vector3.One);
        native.Get(nameof(Vector3.Zero), Vector3.Zero);
    }
}
