using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>One sentence and one button, for the time before the game's own dialogs are there.</summary>
public sealed class MessageBox
{
    private const float Seconds = 0.3f;
    private static readonly Vector3 Smallest = new(0.1f, 0.1f, 1);

    private Button btn_Sure = null!;
    private Text txt_messagetText = null!;
    private Tween? motion;

    public Node? Transform { get; private set; }

    public void Init()
    {
        Transform = BuiltIn.Load<Template>("UI/MessageWindow")!.Copy(Scenes.Find("UIRoot/Top"));
        btn_Sure = Transform.Find<Button>("btn_Sure")!;
        txt_messagetText = Transform.Find<Text>("txt_message")!;
        Transform.Active = false;
    }

    public void ShowMessageBox(string text, Action? callback)
    {
        if (Transform is not { } box) return;
        box.Active = true;
        box.SetAsLast();
        box.LocalScale = Smallest;
        Scale(box, Vector3.One).SetEase(Ease.OutBack);
        txt_messagetText.text = text;
        btn_Sure.Clicked.SetListener(() =>
        {
            btn_Sure.Clicked.RemoveAllListeners();
            Scale(box, Smallest).OnComplete(() => box.Active = false);
            callback?.Invoke();
        });
    }

    /// <summary>What a press sets off may have the next thing to say before the box has closed.</summary>
    private Tween Scale(Node box, Vector3 goal)
    {
        motion?.Kill();
        return motion = box.ScaleTo(goal, Seconds).InRealTime();
    }

    public void Destroy() => Transform?.Destroy();
}
