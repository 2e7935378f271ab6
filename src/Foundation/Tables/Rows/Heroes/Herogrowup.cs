/*
 * Holds the same six Fight and six Upgrade columns as Hero, but as separate values: editing them
 * here leaves the Hero row unchanged.
 */
namespace Valley.Foundation;

/// <summary>Hero growth values by hero. The client does not read it.</summary>
public sealed record Herogrowup : ITableRow
{
    public int Id { get; set; }
    /// <summary>
    /// Plain number without a References attribute, unlike HeroId in Heroattribute.
    /// </summary>
    public int HeroID { get; set; }
    public int HpFight { get; set; }
    public int AttackFight { get; set; }
    public int PhysicalDefFight { get; set; }
    public int MagicDefFight { get; set; }
    public int MagicFight { get; set; }
    public int AttackSpeedFight { get; set; }
    public int HpUpgrade { get; set; }
    public int AttackUpgrade { get; set; }
    public int PhysicalDefUpgrade { get; set; }
    public int MagicDefUpgrade { get; set; }
    public int MagicUpgrade { get; set; }
    public int AttackSpeedUpgrade { get; set; }
}
