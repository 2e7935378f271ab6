/*
 * Copies records by reflection: it makes an empty target, then goes through the source's fields
 * and fills those that the target has under the same name. Convert decides for each value whether
 * it is taken over, rebuilt or left out, and calls back into the copying for nested records and
 * arrays. Target types need a constructor without parameters.
 */
using System.Reflection;

namespace Valley.Foundation;

/// <summary>Turns a record into one of another type, field by field of the same name.</summary>
public static class ObjectUtility
{
    private const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    public static T CopySameFieldsObject<T>(object source) => (T)CopySameFieldsObject(typeof(T), source);

    public static object CopySameFieldsObject(Type destT, object source)
    {
        object copy = Activator.CreateInstance(destT)!;
        foreach (FieldInfo from in source.GetType().GetFields(Fields))
        {
            // A null from Convert skips the assignment, so what the constructor put into the field
            // stays.
            if (destT.GetField(from.Name, Fields) is { } to && Convert(from, to, from.GetValue(source)) is { } value) to.SetValue(copy, value);
        }
        return copy;
    }

    /// <summary>Nothing leaves the field as a new record has it.</summary>
    private static object? Convert(FieldInfo from, FieldInfo to, object? value)
    {
        // Equal types pass the reference itself: source and copy then share the same list, array
        // or object.
        if (from.FieldType == to.FieldType) return value;
        if (from.FieldType.IsArray != to.FieldType.IsArray)
        {
            Log.Warning("字段类型对不上");
            return null;
        }
        if (value is Array items) return CopyArray(items, to.FieldType.GetElementType()!);
        if (from.FieldType.IsArray) Log.Warning($"{from.Name}服务端数据为null");
        return value is null ? null : CopySameFieldsObject(to.FieldType, value);
    }

    private static Array CopyArray(Array items, Type element)
    {
        Array copy = Array.CreateInstance(element, items.Length);
        for (int i = 0; i < items.Length; i++)
        {
            object? item = items.GetValue(i);
            // Null items stay null and items of exactly the target type are shared; others are
            // rebuilt field by field.
            copy.SetValue(item is null || item.GetType() == element ? item : CopySameFieldsObject(element, item), i);
        }
        return copy;
    }
}
