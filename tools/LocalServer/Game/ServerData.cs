using Google.Protobuf;

namespace Valley.Servers;

/// <summary>What only a server knows and no table holds: offers, activities, pictures, gift codes. It lies in "Data" in the form of the messages.</summary>
internal static class ServerData
{
    public static T Read<T>(string name) where T : IMessage, new()
    {
        using Stream file = typeof(ServerData).Assembly.GetManifestResourceStream($"{name}.json")!;
        using StreamReader text = new(file);
        return JsonParser.Default.Parse<T>(text);
    }
}
