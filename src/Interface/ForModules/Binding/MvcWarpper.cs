namespace Valley.Interface;

/// <summary>A view and its control, shown and hidden as one.</summary>
public sealed record MvcWarpper(string Name, IViewControl ViewControl, IView View)
{
    public void Enter()
    {
        View.Show();
        ViewControl.Enter();
    }

    public void Exit()
    {
        View.Hide();
        ViewControl.Exit();
    }
}
