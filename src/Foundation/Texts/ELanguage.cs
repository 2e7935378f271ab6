/*
 * Decides which column of the text and resource rows is read.
 */
namespace Valley.Foundation;

public enum ELanguage
{
    Chinese = 0,
    English = 1,
}
