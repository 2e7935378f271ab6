using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using Valley.Foundation;

namespace Valley.Net;

public enum AddressFam
{
    IPv4 = 0,
    IPv6 = 1,
}

public static class DebuggerNetworkTools
{
    /// <summary>This device's address on the last network that has one; empty without any.</summary>
    public static string? GetIP(AddressFam family)
    {
        if (family == AddressFam.IPv6 && !Socket.OSSupportsIPv6) return null;
        AddressFamily wanted = family == AddressFam.IPv6 ? AddressFamily.InterNetworkV6 : AddressFamily.InterNetwork;
        return NetworkInterface.GetAllNetworkInterfaces()
            .Select(network => network.GetIPProperties().UnicastAddresses.FirstOrDefault(found => found.Address.AddressFamily == wanted)?.Address)
            .LastOrDefault(address => address is not null)?.ToString() ?? "";
    }

    /// <summary>Nothing for what can't be written.</summary>
    public static byte[]? SerializeByBinary<T>(T value)
    {
        try
        {
            return Encoding.UTF8.GetBytes(Json.Write(value));
        }
        catch (NotSupportedException)
        {
            return null;
        }
    }

    /// <summary>Only ever makes a T, whatever the bytes say.</summary>
    public static T? DeSerializeByBinary<T>(byte[] bytes) where T : class
    {
        try
        {
            return Json.Read<T>(Encoding.UTF8.GetString(bytes));
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
