/*
 * Keeps a Vector2 in two slots, X before Y, and has its common operations done by compiled code.
 * Write and Read must agree on that order; Redirect ties each operator or method to a delegate
 * with the same parameter types.
 */
using System.Numerics;
using Valley.Interpreter;

namespace Valley.Client;

public sealed class Vector2Binder : ValueBinder<Vector2>
{
    public override int Size => 2;

    public override void Write(in Vector2 value, Span<Slot> slots) => FloatSlots.Put(slots, value.X, value.Y);

    public override Vector2 Read(ReadOnlySpan<Slot> slots) => new(FloatSlots.At(slots, 0), FloatSlots.At(slots, 1));

    public override void Redirect(InterpreterDomain domain)
    {
        NativeOperations native = new(domain, typeof(Vector2));
        native.Make((float x, float y) => new Vector2(x, y));
        native.Do("op_Addition", (Vector2 a, Vector2 b) => a + b);
        native.Do("op_Subtraction", (Vector2 a, Vector2 b) => a - b);
        // Scaling is registered for both orders of operands, since vector * float and float *
        // vector are separate overloads.
        native.Do("op_Multiply", (Vector2 a, float b) => a * b);
        native.Do("op_Multiply", (float a, Vector2 b) => a * b);
        native.Do("op_Division", (Vector2 a, float b) => a / b);
        native.Do("op_UnaryNegation", (Vector2 a) => -a);
        native.Do("op_Equality", (Vector2 a, Vector2 b) => a == b);
        native.Do("op_Inequality", (Vector2 a, Vector2 b) => a != b);
        native.Do(nameof(Vector2.Dot), (Vector2 a, Vector2 b) => Vector2.Dot(a, b));
        native.Do(nameof(Vector2.Distance), (Vector2 a, Vector2 b) => Vector2.Distance(a, b));
        // A zero vector is divided by its length 0 and comes out as NaN parts, as it does in
        // compiled code.
        native.Do(nameof(Vector2.Normalize), (Vector2 a) => Vector2.Normalize(a));
        // Length is an instance method without parameters, hence Ask instead of Do. For (3, 4) it
        // gives 5, and LengthSquared 25.
        native.Ask(nameof(Vector2.Length), (Vector2 a) => a.Length());
        native.Ask(nameof(Vector2.LengthSquared), (Vector2 a) => a.LengthSquared());
        native.Get(nameof(Vector2.One), Vector2.One);
        native.Get(nameof(Vector2.Zero), Vector2.Zero);

        // These conversions are declared on the static class Vector. (1, 2) becomes (1, 2, 0), and
        // the way back drops Z.
        NativeOperations between = new(domain, typeof(Vector));
        between.Do(nameof(Vector.AsVector3), (Vector2 a) => a.AsVector3());
        between.Do(nameof(Vector.AsVector2), (Vector3 a) => a.AsVector2());
    }
}
