using System.Numerics;
using Valley.Battle;

namespace Valley.BattleView;

public static partial class ViewVectors
{
    extension(Vector3 vector)
    {
        /// <summary>With 1000, metres become millimetres. What does not fit stops at the nearest limit.</summary>
        public SVector3 ToLogicVector(int nScale) =>
            new(ToInt((double)vector.X * nScale), ToInt((double)vector.Y * nScale), ToInt((double)vector.Z * nScale));
    }

    private static int ToInt(double value) => double.IsNaN(value) ? 0 : (int)Math.Clamp(value, int.MinValue, int.MaxValue);
}
