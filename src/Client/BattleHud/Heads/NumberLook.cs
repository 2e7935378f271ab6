using Valley.Engine;

namespace Valley.Client;

/// <summary>A number tells by its looks whose blow it was.</summary>
/// <param name="Bounce">How far it grows over its size as it pops up.</param>
public sealed record NumberLook(Color Color, float Size, float Bounce = 1.1f, float Alpha = 1)
{
    private const float Faint = 0.55f;

    public static readonly NumberLook Pain = new(Color.FromRgb(0xFF4545), 46);
    public static readonly NumberLook Blow = new(Color.White, 40);
    public static readonly NumberLook GreatBlow = new(Color.FromRgb(0xFFCF4D), 56, 1.35f);
    public static readonly NumberLook OfOthers = new(Color.White, 24, 1, Faint);
    public static readonly NumberLook Healing = new(Color.FromRgb(0x6FE58A), 40);
    public static readonly NumberLook HealingOfOthers = new(Color.FromRgb(0x6FE58A), 24, 1, Faint);
}
