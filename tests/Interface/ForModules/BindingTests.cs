/*
 * Checks two ways of connecting data to components by attributes. In the first, MVCBind joins a
 * view, its model and a control: data set in the model reach the components, and what the player
 * does arrives in methods of the control. In the second, UITools writes the fields of a plain
 * record into the components that they name. The nested classes at the end are the samples for
 * both.
 */
using Valley.Engine;
using Valley.Foundation;
using Valley.Interface;
using Valley.Tests.Engine;

namespace Valley.Tests.Interface;

public sealed class BindingTests : InterfaceTest
{
    [Fact]
    public void A_view_shows_its_model_and_hands_its_controls_on()
    {
        DataListenerService model = new();
        Text gold = Box<Text>("gold", 0, 0, 100, 40);
        Slider volume = Box<Slider>("volume", 0, 100, 100, 40);
        Box<Button>("buy", 0, 200, 100, 40).Node.Add<Image>();
        Control control = new(model);
        // Enter comes before the data are set, so the values below arrive through the binding and
        // aren't there from the start.
        MVCBind.Create("shop", control, new View(Root, model)).Enter();
        model.SetData("Gold", 5, true);
        model.SetData("Volume", 0.25f, true);
        // The middle of "buy", which covers 100 by 40 from (0, 200).
        Tap(50, 220);
        Assert.Equal(("5", 0.25f), (gold.text, volume.Value));
        // The volume comes first although nobody touched the slider: the value from the model
        // changes it, and that change is handed to the control as well.
        Assert.Equal(["volume 0.25", "buy"], control.Done);
    }

    [Fact]
    public void A_record_is_written_into_the_components_that_its_fields_name()
    {
        Text name = Box<Text>("name", 0, 0, 100, 40);
        Image mark = Box<Image>("somewhere", 0, 100, 40, 40);
        // The node is called "somewhere", so the record can find it only by this tag.
        mark.Node.Add<UITool_Attribute>().ToolTag_FieldName = "mark";
        UITools.AutoSetComValue(Root, new Row { Name = "南风", IsOnline = false });
        Assert.Equal(("南风", false), (name.text, mark.Node.Active));
        // A null leaves the old text standing, while the flag is still written.
        UITools.AutoSetComValue(Root, new Row { Name = null, IsOnline = true });
        Assert.Equal(("南风", true), (name.text, mark.Node.Active));
    }

    private sealed class View(Node root, DataListenerService model) : AViewBase(root, model)
    {
        /// <summary>
        /// Found by its path below the root of the view and filled from the model's entry of that
        /// name; no line here assigns it.
        /// </summary>
        [TransformPath("gold"), BindModel("Gold")] public Text gold = null!;
        [TransformPath("volume"), BindModel("Volume")] public Slider volume = null!;
        [TransformPath("buy")] public Button buy = null!;
    }

    private sealed class Control(DataListenerService model) : AViewContrlBase(model)
    {
        public List<string> Done { get; } = [];

        /// <summary>
        /// Tied to the button only by its name, the event followed by the field in the view.
        /// Renaming either one breaks the link without an error from the compiler.
        /// </summary>
        private void OnClick_buy() => Done.Add("buy");

        private void OnValueChange_volume(float value) => Done.Add($"volume {value}");
    }

    private sealed class Row
    {
        [TransformPath("name"), Component("", ComponentType.Text, "text")] public string? Name;
        /// <summary>
        /// The flag switches the node of the image on or off and doesn't touch the image itself.
        /// </summary>
        [Component("mark", ComponentType.Image, CustomField.SceneObjectActive)] public bool IsOnline;
    }
}
