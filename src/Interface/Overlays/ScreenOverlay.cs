namespace Quenvar.Interface;

/// <summary>
/// A screen of an outside service, shown while the game is suspended.
/// No hook, routine or tween runs then, so all that moves on it is moved by <see cref="Advance"/>. Answers once.
/// </summary>
public abstract class ScreenOverlay : IOverlay
{
    readonly Action<bool> _closed;
    bool? _answer;

    protected ScreenOverlay(Action<bool> closed)
    {
        _closed = closed;
        App.Suspend(this);
    }

    /// <summary>Holds all that the overlay shows and covers the screen; built when it is this overlay's turn.</summary>
    protected SceneObject? Layer { get; private set; }

    public bool Advance(float seconds)
    {
        if (Layer == null) Layer = Build();
        else Animate(seconds);
        MainButton.HearKey();
        if (Input.IsPressed(Key.Escape)) Leave();
        if (_answer is not { } answer) return true;
        Scenes.Destroy(Layer);
        _closed(answer);
        return false;
    }

    /// <summary>Ends the overlay after this frame, with the answer of the player.</summary>
    protected void Close(bool answer) => _answer ??= answer;

    /// <summary>Called when the player wants to leave the overlay by key.</summary>
    protected virtual void Leave() => Close(false);

    protected abstract SceneObject Build();

    protected abstract void Animate(float seconds);
}
