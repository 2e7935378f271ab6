/*
 * Swaps blue and red; neutral is its own enemy, and any other value gives ENone.
 */
namespace Valley.Battle;

public static class CampTool
{
    public static ECamp GetEnemyCamp(ECamp camp) => camp switch
    {
        ECamp.EBlue => ECamp.ERed,
        ECamp.ERed => ECamp.EBlue,
        ECamp.ENeutral => ECamp.ENeutral,
        _ => ECamp.ENone,
    };
}
