/*
 * Adds lengths and distances of floating-point vectors to CMath as static extensions. The squares
 * are summed in double and narrowed to float at the end, and the Xz and Xy variants all lead to
 * one sum of two squares.
 */
using System.Numerics;
using Valley.Battle;

namespace Valley.BattleView;

public static partial class ViewMath
{
    extension(CMath)
    {
        public static bool IsZero(Vector3 vector) => CMath.IsZero(vector.X) && CMath.IsZero(vector.Y) && CMath.IsZero(vector.Z);

        // Spares the root, so compare it with a squared limit: (3, 0, 4) gives 25.
        public static float SqrMagnitude(Vector3 vector) =>
            (float)((double)vector.X * vector.X + (double)vector.Y * vector.Y + (double)vector.Z * vector.Z);

        public static float SqrMagnitudeXz(float fDeltaX, float fDeltaZ) =>
            (float)((double)fDeltaX * fDeltaX + (double)fDeltaZ * fDeltaZ);

        public static float SqrMagnitudeXz(Vector3 vec1, Vector3 vec2) => CMath.SqrMagnitudeXz(vec1.X - vec2.X, vec1.Z - vec2.Z);

        // Two squares add up alike on either plane, so the Xz sum serves here.
        public static float SqrMagnitudeXy(float fDeltaX, float fDeltaY) => CMath.SqrMagnitudeXz(fDeltaX, fDeltaY);

        public static float SqrMagnitudeXy(Vector3 vec1, Vector3 vec2) => CMath.SqrMagnitudeXy(vec1.X - vec2.X, vec1.Y - vec2.Y);

        public static float MagnitudeXz(float fDeltaX, float fDeltaZ) => MathF.Sqrt(CMath.SqrMagnitudeXz(fDeltaX, fDeltaZ));

        public static float MagnitudeXz(Vector3 vec1, Vector3 vec2) => MathF.Sqrt(CMath.SqrMagnitudeXz(vec1, vec2));
    }
}
