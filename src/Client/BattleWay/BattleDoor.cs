using Valley.Battle;
using Valley.Engine;
using Valley.Foundation;

namespace Valley.Client;

/// <summary>The way between the lobby and a battle. Each has a scene of its own, and only one of them is seen.</summary>
public static class BattleDoor
{
    private const string SceneName = "MobaBattleScene";

    /// <summary>Builds the battle's scene beside that of the lobby, which still covers it: its field isn't drawn yet.</summary>
    public static void OpenScene()
    {
        Scenes.MakeActive(Scenes.Load(SceneName, beside: true)!);
        ShowField(false);
    }

    /// <summary>The first picture takes the longest; it is best drawn while something still covers it.</summary>
    public static void ShowField(bool isShown = true) => Scenes.Find("ChaseCamera")?.Find<Camera>("DragParent/SceneCamera")?.Enabled = isShown;

    public static void HideLobby() => ShowLobby(false);

    /// <summary>The lobby is back at once; the battle that ends is still at work in this frame.</summary>
    public static void BackToLobby()
    {
        ShowLobby(true);
        Painter.LeaveScene();
        if (Scenes.Get(SceneName) is not { } scene) return;
        IEnumeratorTool.ExecActionImmediately(() =>
        {
            Scenes.Unload(scene);
            MobaGameSys.Drop();
            ForgetBattle();
        });
    }

    /// <summary>The next one has other heroes: with all that was ever seen and heard the program would grow for hours.</summary>
    private static void ForgetBattle()
    {
        AudioMgr.Inst.ForgetEnded();
        BResources.Forget<Land>();
        BResources.Forget<Model>();
        BResources.Forget<AudioClip>();
        Garbage.Drop();
    }

    private static void ShowLobby(bool isShown)
    {
        Game.Client.UICamera?.Enabled = isShown;
        Game.Client.UIRoot?.Active = isShown;
    }
}
