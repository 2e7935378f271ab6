/*
 * Pairs picture names with functions, so that a figure is built only when its function is called.
 */
namespace Valley.Art;

/// <summary>Emotes by the name of their picture.</summary>
public static class Emotes
{
    /// <summary>The pose that emotes of heroes stand in.</summary>
    public const string Clip = HeroEmotes.Clip;

    public static readonly (string Name, Func<Figure> Make)[] Clouds =
    [
        ("emoji-01", () => Of(CloudEmotes.Hello())), ("emoji-02", () => Of(CloudEmotes.Attack())), ("emoji-03",
            () => Of(CloudEmotes.FallBack())),
        ("emoji-04", () => Of(CloudEmotes.Help())), ("emoji-05", () => Of(CloudEmotes.Thanks())), ("emoji-06",
            () => Of(CloudEmotes.WellDone())),
        ("emoji-07", () => Of(CloudEmotes.Close())), ("emoji-08", () => Of(CloudEmotes.NeverMind())),
    ];

    /// <summary>
    /// These six names and functions also open HeroEmotes.All, so a rename has to be made in both
    /// tables.
    /// </summary>
    public static readonly (string Name, Func<Figure> Make)[] Heroes =
    [
        ("emoji-11", HeroEmotes.Gusto), ("emoji-12", HeroEmotes.Rustle), ("emoji-13", HeroEmotes.Gloam),
        ("emoji-14", HeroEmotes.Smudge), ("emoji-15", HeroEmotes.Balmy), ("emoji-16", HeroEmotes.Swell),
    ];

    /// <summary>
    /// Cloud makers return a bare shape, which this wraps; the hero makers already return a Figure
    /// and need no such step.
    /// </summary>
    private static Figure Of(ShapeBuilder shape) => new(shape, Pivots.Human(), [], 1, 1.2f);
}
