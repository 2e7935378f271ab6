/*
 * Turns plain value types into their memory bytes and back, by one generic reader behind the typed
 * methods. Nothing is converted, so the order of a struct's fields is the format.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Valley.Interface;

/// <summary>Values as the bytes in which poses are kept: all their parts in order, the lowest byte first.</summary>
public static class BitHelper
{
    public static byte[] getBytes<T>(T value) where T : unmanaged => MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value)).ToArray();

    public static Vector2 ToVector2(byte[] bytes, int offset) => Read<Vector2>(bytes, offset);

    public static Vector3 ToVector3(byte[] bytes, int offset) => Read<Vector3>(bytes, offset);

    public static Vector4 ToVector4(byte[] bytes, int offset) => Read<Vector4>(bytes, offset);

    public static Quaternion ToQuaternion(byte[] bytes, int offset) => Read<Quaternion>(bytes, offset);

    public static Bounds ToBounds(byte[] bytes, int offset) => Read<Bounds>(bytes, offset);

    public static Color32 ToColor32(byte[] bytes, int offset) => Read<Color32>(bytes, offset);

    public static Matrix4x4 ToMatrix(byte[] bytes, int offset) => Read<Matrix4x4>(bytes, offset);

    /// <summary>
    /// The array must hold the whole value from the offset on, or this throws: a Vector3 at offset
    /// 4 needs 16 bytes.
    /// </summary>
    private static T Read<T>(byte[] bytes, int offset) where T : unmanaged => MemoryMarshal.Read<T>(bytes.AsSpan(offset));
}

/// <summary>
/// Six floats, 24 bytes, with the centre first.
/// </summary>
public readonly record struct Bounds(Vector3 Center, Vector3 Size);

/// <summary>
/// Four bytes with alpha in front; reordering the parameters would change how stored colours are
/// read.
/// </summary>
public readonly record struct Color32(byte A, byte R, byte G, byte B);
