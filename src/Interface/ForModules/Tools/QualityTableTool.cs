/*
 * Describes a grade from its row; without a row, TextOf gets null.
 */
namespace Valley.Interface;

public static partial class QualityTableTool
{
    public static string GetDescribe(int grade) => TextOf(RowOf(grade)?.QualityDescription);
}
