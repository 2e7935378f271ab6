/*
 * Looks up a component on a child node once, at construction, and then writes values into it as
 * the attribute directs. SetValue chooses the way: by member name through reflection, or by a
 * special case that enables, activates or loads a sprite. The special cases leave the value in
 * _value, which CompareValue reads so that the same path twice in a row loads one sprite.
 */
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>The component that shows one field of a record.</summary>
public sealed class ComponentValueCache(ComponentAttribute componentAttr, Node child)
{
    private static readonly Dictionary<ComponentType, Type> _typesMap = new()
    {
        [ComponentType.Image] = typeof(Image),
        [ComponentType.Text] = typeof(Text),
        [ComponentType.Toggle] = typeof(Toggle),
        [ComponentType.Slider] = typeof(Slider),
        [ComponentType.ScrollBar] = typeof(ScrollBar),
    };

    /// <summary>
    /// A component type that is missing from the map throws here. A component that is no
    /// InterfaceBehaviour becomes null, and SetValue then does nothing.
    /// </summary>
    private readonly InterfaceBehaviour? _component = child.Get(_typesMap[componentAttr.ComponentType]) as InterfaceBehaviour;
    private object? _value;

    /// <summary>Nothing is no value: what is shown stays.</summary>
    public void SetValue(object? newValue)
    {
        if (newValue is null || _component is null) return;
        switch (componentAttr.CustomField)
        {
            // Returns before _value is stored, so CompareValue does not know of values written by
            // name.
            case CustomField.Null: SetComponentValue(_component, componentAttr.ComponentField, newValue); return;
            case CustomField.ComponentEnable: _component.Enabled = (bool)newValue; break;
            case CustomField.SceneObjectActive: _component.Node.Active = (bool)newValue; break;
            case CustomField.ResourcePath when _component is Image image && !CompareValue(newValue):
                image.Sprite = BResources.Load<Sprite>(newValue.ToString()!);
                break;
        }
        _value = newValue;
    }

    /// <summary>Whether this is the number, text or flag that was written last.</summary>
    public bool CompareValue(object? newValue) => _value is double or float or int or string or bool && _value.Equals(newValue);

    private static void SetComponentValue(Component component, string member, object value)
    {
        // Searches the public members of the runtime type, a field before a property.
        Type type = component.GetType();
        if (type.GetField(member) is { } field) field.SetValue(component, value);
        else if (type.GetProperty(member) is { } property) property.SetValue(component, value);
        else BDebug.Log("不存在字段||属性：" + member, LogType.UI);
    }
}
