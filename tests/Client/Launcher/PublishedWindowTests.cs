/*
 * Puts a class from the interpreted module in place of a registered window and checks that it
 * hears its data listener only while it is loaded.
 */
using Valley.Client;
using Valley.Engine;
using Valley.Foundation;
using Valley.Interpreter;
using Valley.Tests.Interface;

namespace Valley.Tests.Client;

public sealed class PublishedWindowTests : WindowTest
{
    private const int Bell = 9001;

    public override void Dispose()
    {
        HotfixHelper.Close();
        base.Dispose();
    }

    [Fact]
    public void A_window_of_a_module_hears_its_manager_until_it_is_gone()
    {
        HotfixHelper.LoadHotfix(ModuleTest.PathOf("Festival"), true);
        InterpretedType window = HotfixHelper.AppDomain!.FindType("Window_Bell")!;
        Register(Bell);
        // Keeps the attribute that Register has set up and swaps only the class, so loading
        // creates the module's window.
        Windows.SaveAttribute(Bell, new ClassData(Windows.GetClassData(Bell)!.Attribute, window.ReflectionType));
        Windows.LoadWindows(Bell);
        ADataListener tower = (ADataListener)HotfixHelper.AppDomain.Invoke("Window_Bell", "get_Tower")!;

        tower.SetData("bell", 3, true);
        Assert.Equal("ding 3", Windows.GetWindow(Bell)!.Transform.Need<Text>("title").text);
        Windows.UnLoadWindows(Bell);
        RunFrames(1);
        tower.SetData("bell", 5, true);
        // The 5 was sent after the window had been unloaded and must not change this value.
        Assert.Equal(3 + 1, HotfixHelper.AppDomain.Invoke("Window_Bell", "get_Heard"));
    }
}
