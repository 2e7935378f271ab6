/*
 * Tells apart four kinds of validity by explicitly numbered values, starting at 0.
 */
namespace Valley.Foundation;

public enum ValidityKind
{
    ForEver = 0,
    UntilDate = 1,
    OnceObtained = 2,
    OnceUsed = 3,
}
