namespace Valley.Engine;

/// <summary>What is wrong in a text file, and where.</summary>
public readonly record struct TemplateFault(string File, int Line, int Column, string Text)
{
    public override string ToString() => $"{File}({Line},{Column}): error {Text}";
}
