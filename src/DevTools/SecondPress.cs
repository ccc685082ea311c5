namespace Quenvar.DevTools;

/// <summary>Lets a button act only if it is pressed again within a few seconds.</summary>
public sealed class SecondPress : Component
{
    const float Patience = 3;

    public UiText caption = null!;
    public Action act = null!;

    string _usual = "";
    double _until;

    /// <summary>Called by the button at each press.</summary>
    public void Press()
    {
        if (Clock.RealTime < _until)
        {
            Relax();
            act();
            return;
        }
        _usual = caption.Text;
        caption.Text = "PRESS AGAIN";
        _until = Clock.RealTime + Patience;
    }

    protected override void OnFrame()
    {
        if (_until > 0 && Clock.RealTime >= _until) Relax();
    }

    protected override void OnDisable()
    {
        if (_until > 0) Relax();
    }

    void Relax()
    {
        _until = 0;
        caption.Text = _usual;
    }
}
