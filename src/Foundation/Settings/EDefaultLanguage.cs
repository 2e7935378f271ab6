/*
 * Numbers the default languages; GameConfig holds one, or null when left out.
 */
namespace Valley.Foundation;

public enum EDefaultLanguage
{
    Chinese = 0,
    English = 1,
}
