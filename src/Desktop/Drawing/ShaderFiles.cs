using System.Text;

namespace Valley.Desktop;

/// <summary>
/// The shaders are the files of the folder "Shaders" and travel inside the program. They may #include one another, by
/// their place in that folder; the program sets words for their #ifdef, and names that they share with the engine.
/// </summary>
internal static class ShaderFiles
{
    private const string Include = "#include \"";

    public static bool Has(string file) => typeof(ShaderFiles).Assembly.GetManifestResourceInfo(file) is not null;

    public static string Read(string file, ReadOnlySpan<string> words)
    {
        string text = TextOf(file);
        // The version has to come first.
        int start = text.IndexOf('\n') + 1;
        StringBuilder whole = new(text, 0, start, text.Length * 2);
        foreach (string word in words) whole.Append("#define ").Append(word).Append('\n');
        Append(whole, text.AsSpan(start), 2);
        return whole.ToString();
    }

    /// <summary>Lines keep their numbers, so that the complaints of a graphics card lead to them.</summary>
    private static void Append(StringBuilder whole, ReadOnlySpan<char> text, int number)
    {
        whole.Append("#line ").Append(number).Append('\n');
        foreach (ReadOnlySpan<char> line in text.EnumerateLines())
        {
            number++;
            if (!line.StartsWith(Include))
            {
                whole.Append(line).Append('\n');
                continue;
            }
            Append(whole, TextOf(line[Include.Length..^1].ToString()), 1);
            whole.Append("#line ").Append(number).Append('\n');
        }
    }

    private static string TextOf(string file)
    {
        using Stream stream = typeof(ShaderFiles).Assembly.GetManifestResourceStream(file) ?? throw new FileNotFoundException($"There is no shader {file}.");
        using StreamReader reader = new(stream);
        return reader.ReadToEnd();
    }
}
