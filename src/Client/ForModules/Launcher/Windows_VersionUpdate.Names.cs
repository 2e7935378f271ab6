/*
 * Offers FilesLoaded under the service name "Loading", as a list of two floats. Pack puts the done
 * part at index 0 and the whole at 1, and Unpack reads them in that order, so the two must change
 * together.
 */
using Valley.Foundation;

namespace Valley.Client;

public sealed partial class Windows_VersionUpdate
{
    /// <summary>
    /// Runs once, at the first use of the class; the service is not set by this class before that.
    /// </summary>
    static Windows_VersionUpdate() => DataListenerServer.SetService("Loading", new NamedSignals
    {
        { "Loading", FilesLoaded, Pack, Unpack },
    });

    private static List<float> Pack((float Done, float All) files) => [files.Done, files.All];

    private static (float Done, float All) Unpack(object? value)
    {
        List<float> files = (List<float>)value!;
        return (files[0], files[1]);
    }
}
