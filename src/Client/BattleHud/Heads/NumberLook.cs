using Valley.Engine;

namespace Valley.Client;

/// <summary>A number tells by its looks whose blow it was.</summary>
/// <param name="Bounce">How far it grows over its size as it pops up.</param>
/// <param name="Aside">Where it rises beside the head: what the player takes at the left, what he deals at the right.</param>
public sealed record NumberLook(Color Color, float Size, float Bounce = 1.1f, float Alpha = 1, float Aside = 0)
{
    private const float Faint = 0.55f, Lane = 60;

    public static readonly NumberLook Pain = new(Color.FromRgb(0xFF4545), 46, Aside: -Lane);
    public static readonly NumberLook Blow = new(Color.White, 40, Aside: Lane);
    public static readonly NumberLook GreatBlow = new(Color.FromRgb(0xFFCF4D), 56, 1.35f, Aside: Lane);
    public static readonly NumberLook OfOthers = new(Color.White, 22, 1, Faint);
    public static readonly NumberLook Healing = new(Color.FromRgb(0x6FE58A), 40);
    public static readonly NumberLook HealingOfOthers = new(Color.FromRgb(0x6FE58A), 22, 1, Faint);
}
