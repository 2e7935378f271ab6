using System.Collections;
using Valley.Battle;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>
/// The game without a server: the tutorial, then one battle after another, each behind the loading window.
/// </summary>
public static class OfflineBattles
{
    private const string Tutorial = "guide", Battle = "play";
    private const int LoadingWindow = (int)Windows.Logo;
    private const int Whole = 1000;

    public static void Begin()
    {
        BattleHost.Left = _ => IEnumeratorTool.StartRoutine(GoOn());
        Enter(Tutorial);
    }

    /// <summary>One battle for a player whom no server lets in; then he is back where he was.</summary>
    public static void Practise()
    {
        BattleHost.Left = _ => IEnumeratorTool.StartRoutine(GoBack());
        bool isNew = GameDataManager.Inst.LocalSetting.AcountManagerData.AccountList.Count == 0;
        Enter(isNew ? Tutorial : Battle);
    }

    private static IEnumerator GoBack()
    {
        Game.Client.UICamera?.Enabled = true;
        yield return null;
        BattleAlone.Leave();
        LobbyMusic.Play();
    }

    /// <summary>The battle that ends is still at work in this frame.</summary>
    private static IEnumerator GoOn()
    {
        Cover(true);
        yield return null;
        BattleAlone.Leave();
        yield return null;
        Enter(Battle);
    }

    private static void Enter(string kind)
    {
        Cover(true);
        BattleAlone.Enter(kind);
        MobaGameSignalSet signals = MobaGameSys.instance.SignalSet;
        signals.UpdateProgressSignal.AddListener(ShowProgress);
        signals.OnLoadCompleteSignal.AddListener(() => Cover(false));
    }

    /// <summary>Nobody should see a battle that is being built.</summary>
    private static void Cover(bool isCovered)
    {
        Game.Client.UICamera?.Enabled = isCovered;
        if (UIManager.Inst.GetWindow(LoadingWindow) is not { IsLoad: true } window || window.IsClose != isCovered) return;
        if (isCovered) UIManager.Inst.ShowWindow(LoadingWindow, UILayer.Bottom);
        else window.Close();
    }

    /// <summary>The bar never gets full: that would end the window in its own way.</summary>
    private static void ShowProgress(int thousandths)
    {
        WindowData progress = WindowData.Create(Window_Logo.OnLoadBattles);
        progress.AddData("load", Whole);
        progress.AddData("count", Math.Min(thousandths, Whole - 1));
        UIManager.Inst.SendMessage(LoadingWindow, progress);
    }
}
