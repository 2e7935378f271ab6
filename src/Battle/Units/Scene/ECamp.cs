/*
 * Sides for units and areas; CampTool sets EBlue against ERed.
 */
namespace Valley.Battle;

public enum ECamp
{
    ENone = 0,
    EBlue = 1,
    ERed = 2,
    ENeutral = 3,
}
