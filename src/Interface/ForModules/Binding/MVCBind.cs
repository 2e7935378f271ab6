/*
 * Builds a working view out of a view object and its control, by reflection over the fields of the
 * view. ViewAutoSet fills the fields with child components and registers listeners, so that a
 * change in the model ends in Write. BindEvnet then looks up a handler on the control for each
 * button or range field and adds it to the event of the component. Create runs these steps in the
 * order they need.
 */
using System.Globalization;
using System.Reflection;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>Ties a view to its children, its model and its control, by the names and attributes of its fields.</summary>
public static class MVCBind
{
    /// <summary>
    /// Covers inherited public and protected fields too, but not the private fields of a base
    /// class.
    /// </summary>
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
    private const BindingFlags Handlers = BindingFlags.Instance | BindingFlags.NonPublic;

    public static MvcWarpper Create(string name, IViewControl viewControl, IView view)
    {
        // Must come first: BindEvnet reads the components out of the fields that are filled here.
        ViewAutoSet(view);
        viewControl.BindModel();
        view.BindModel();
        BindEvnet(viewControl, view);
        return new MvcWarpper(name, viewControl, view);
    }

    public static void ViewAutoSet(IView view)
    {
        string name = view.GetType().FullName!;
        ChildFields.Fill<TransformPath>(view, view.Transform,
            path => BDebug.LogError($"自动设置节点失败：{name} - {path}", LogType.UI),
            (type, path) => BDebug.LogError($"节点没有对应组件：type【{type}】 - {path}", LogType.UI));
        foreach (FieldInfo field in view.GetType().GetFields(OwnFields))
        {
            if (!field.FieldType.IsAssignableTo(typeof(Behaviour)) || field.GetCustomAttribute<BindModel>() is not { } model) continue;
            view.Model.AddData(model.Name);
            // The listener reads the field anew at each change, so a component that is put there
            // later receives the value.
            view.Model.AddListener(model.Name, value => Write(view, field, value), false);
        }
    }

    /// <summary>Only methods that are not public can be handlers.</summary>
    public static void BindEvnet(IViewControl viewControl, IView view)
    {
        foreach (FieldInfo field in view.GetType().GetFields(OwnFields))
        {
            // A class derived from Button counts only if it is an IButton as well.
            bool isButton = field.FieldType.IsAssignableTo(typeof(IButton)) || field.FieldType == typeof(Button);
            if (!isButton && !field.FieldType.IsAssignableTo(typeof(RangeControl))) continue;
            if (viewControl.GetType().GetMethod((isButton ? "OnClick_" : "OnValueChange_") + field.Name, Handlers) is not { } handler)
            {
                BDebug.Log($"ui事件未实现:{view.GetType().FullName} - {field.Name}", "yellow", LogType.UI);
                continue;
            }
            // A field that is still null matches no case, so its handler stays unbound without a
            // message.
            switch (field.GetValue(view))
            {
                // The handler must fit the delegate, without parameters here and with one float
                // for a range, or CreateDelegate throws.
                case IButton button: button.onClick.AddListener(handler.CreateDelegate<Action>(viewControl)); break;
                case Button button: button.Clicked.AddListener(handler.CreateDelegate<Action>(viewControl)); break;
                case RangeControl range: range.ValueChanged.AddListener(handler.CreateDelegate<Action<float>>(viewControl)); break;
            }
        }
    }

    private static void Write(IView view, FieldInfo field, object? value)
    {
        switch (field.GetValue(view))
        {
            case null: break;
            // The invariant culture keeps the point in numbers: 1.5 becomes "1.5" on any system.
            case Text text: text.text = Convert.ToString(value, CultureInfo.InvariantCulture) ?? ""; break;
            // Unboxing needs exactly a float; a boxed int throws.
            case RangeControl range: range.Value = (float)value!; break;
            case Toggle toggle: toggle.IsOn = (bool)value!; break;
            default: BDebug.LogError($"不支持类型,请扩展：{field.Name}-{view.GetType().FullName}", LogType.UI); break;
        }
    }
}
