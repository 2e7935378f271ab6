using Valley.Engine;
using Valley.Foundation;

namespace Valley.Interface;

/// <summary>What is seen: its fields name their children and what they show.</summary>
public interface IView
{
    DataListenerService Model { get; }

    Node Transform { get; }

    void Show();

    void Hide();

    void BindModel();

    void Destory();
}

/// <summary>What answers: a method "OnClick_FIELD" or "OnValueChange_FIELD" for each control of the view.</summary>
public interface IViewControl
{
    DataListenerService Model { get; }

    void BindModel();

    void Enter();

    void Exit();
}
