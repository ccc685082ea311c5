namespace Quenvar.DevTools;

/// <summary>Lets a button act only if it is pressed again within a few seconds.</summary>
public sealed class SecondPress : Component
{
    const float PatienceSeconds = 3;

    public UiText caption = null!;
    public Action action = null!;

    string _usualCaption = "";
    double _deadline;

    /// <summary>Called by the button at each press.</summary>
    public void Press()
    {
        if (Clock.RealTime < _deadline)
        {
            StopWaiting();
            action();
            return;
        }
        _usualCaption = caption.Text;
        caption.Text = "PRESS AGAIN";
        _deadline = Clock.RealTime + PatienceSeconds;
    }

    protected override void OnDisable()
    {
        if (_deadline > 0) StopWaiting();
    }

    protected override void OnFrame()
    {
        if (_deadline > 0 && Clock.RealTime >= _deadline) StopWaiting();
    }

    void StopWaiting()
    {
        _deadline = 0;
        caption.Text = _usualCaption;
    }
}
