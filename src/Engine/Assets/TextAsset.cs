using System.Text;

namespace Valley.Engine;

public sealed class TextAsset(string text) : EngineObject
{
    public string Text { get; } = text;

    internal static TextAsset Read(AssetData data) => new(Encoding.UTF8.GetString(data.Bytes)) { Name = data.Name };
}
