/*
 * Lets BDebug log in a Color by turning it into "#RRGGBB" text; alpha is dropped.
 */
using Valley.Foundation;

namespace Valley.Engine;

public static class ColorLog
{
    extension(BDebug)
    {
        public static void Log(object? s, Color color, LogType type)
        {
            if (BDebug.IsOn(type)) BDebug.Log(s, $"#{Part(color.R)}{Part(color.G)}{Part(color.B)}", type);
        }
    }

    /// <summary>
    /// 0.5 gives 128, hence "80".
    /// </summary>
    private static string Part(float part) => ((int)MathF.Round(Math.Clamp(part, 0, 1) * 255)).ToString("X2");
}
