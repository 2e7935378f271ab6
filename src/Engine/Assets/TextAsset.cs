/*
 * Carries a text fixed at construction, as an engine object that asset loads can return.
 */
namespace Valley.Engine;

public sealed class TextAsset(string text) : EngineObject
{
    public string Text { get; } = text;
}
