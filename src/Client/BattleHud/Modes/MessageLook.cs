using Valley.Engine;

namespace Valley.Client;

/// <summary>How a message stands out: the colour of its band, if it has one, and how large it is.</summary>
internal readonly record struct MessageLook(Color? Band, float Size)
{
    private static readonly Color _danger = Color.FromRgb(0xE0202E), _triumph = Color.FromRgb(0x2F7DFF);

    public static readonly MessageLook Plain = new(null, 1), Warning = new(_danger, 1), Alarm = new(_danger, 1.15f),
        Loss = new(_danger, 1.15f), Triumph = new(_triumph, 1.15f);
}
