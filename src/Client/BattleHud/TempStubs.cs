/*
 * Holds three static widgets that merely remember the object last shown, and offers them as
 * properties of MobaGameSys.
 */
using Valley.Battle;
namespace Valley.Client;
public class WidgetStub { public object? Shown; public void Show(object? o, Action? a, Action? b) => Shown = o; public void Hide() => Shown = null; }
public sealed class BattleDetailInfo { public int myCamp; public List<List<PlayerBattleData>> teamPlayerList = []; public object? uiWidget; }
public static class TempStubs
{
    public static WidgetStub Tip1 = new(), Tip2 = new(), Detail = new();
    extension(MobaGameSys battle)
    {
        // The receiver isn't read: whichever battle asks gets the same instance.
        public WidgetStub? WidgetSkillDes1 => Tip1;
        public WidgetStub? WidgetSkillDes2 => Tip2;
        public WidgetStub? WidgetBattleDetail => Detail;
    }
}
