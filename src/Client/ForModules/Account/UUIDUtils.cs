using Valley.Foundation;

namespace Valley.Client;

/// <summary>Tells this installation from others. The number is drawn once and says nothing about the machine or its owner.</summary>
public static class UUIDUtils
{
    /// <summary>Nothing before <see cref="GenerateUUID"/>.</summary>
    public static string? UUID { get; private set; }

    private static string KeptIn => IPath.Combine(Folders.Persistent, "Installation.txt");

    public static void GenerateUUID()
    {
        if (Guid.TryParse(VqTools.GetFileDataString(KeptIn), out Guid known))
        {
            UUID = known.ToString();
            return;
        }
        UUID = Guid.NewGuid().ToString();
        FileHelper.Try(() => FileHelper.WriteAllText(KeptIn, UUID));
    }
}
