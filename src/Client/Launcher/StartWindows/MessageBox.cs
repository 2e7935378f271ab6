using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>One sentence and one button, for the time before the game's own dialogs are there.</summary>
public sealed class MessageBox
{
    private const float Seconds = 0.3f;
    private static readonly Vector3 _smallest = new(0.1f, 0.1f, 1);

    private Button _sureButton = null!;
    private Text _messageText = null!;
    private Tween? _motion;

    public Node? Transform { get; private set; }

    public bool IsShown => Transform is { Active: true };

    public void Init()
    {
        Transform = BuiltIn.Load<Template>("UI/MessageWindow")!.Copy(Scenes.Find("UIRoot/Top"));
        _sureButton = Transform.Need<Button>("btn_Sure");
        _messageText = Transform.Need<Text>("txt_message");
        Transform.Active = false;
    }

    public void ShowMessageBox(string text, Action? callback)
    {
        if (Transform is not { } box) return;
        box.Active = true;
        box.SetAsLast();
        box.LocalScale = _smallest;
        Scale(box, Vector3.One).SetEase(Ease.OutBack);
        _messageText.text = text;
        _sureButton.Clicked.SetListener(() =>
        {
            _sureButton.Clicked.RemoveAllListeners();
            Scale(box, _smallest).OnComplete(() => box.Active = false);
            callback?.Invoke();
        });
    }

    /// <summary>What a press sets off may have the next thing to say before the box has closed.</summary>
    private Tween Scale(Node box, Vector3 goal)
    {
        _motion?.Kill();
        return _motion = box.ScaleTo(goal, Seconds).InRealTime();
    }

    public void Destroy() => Transform?.Destroy();
}
