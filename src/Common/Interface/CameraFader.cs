namespace _Game.Scripts;

/// <summary>
/// Makes the whole screen dark for a moment, so that nobody sees what changes meanwhile. It gets light again though a window stops the game.
/// Held by the game manager.
/// </summary>
public sealed class CameraFader : Component
{
    /// <summary>The black picture over the whole screen.</summary>
    public UiGraphic image = null!;

    /// <summary>A fade runs; another one asked for meanwhile never happens.</summary>
    public bool fadeLock;

    /// <summary>Darkens the screen after any other fade, instead of being dropped, for what must not get lost.</summary>
    /// <inheritdoc cref="Fade"/>
    public IEnumerator FadeInTurn(float seconds, Action onDark, Action? onComplete = null)
    {
        while (fadeLock) yield return null;
        Fade(seconds, onDark, onComplete);
    }

    /// <param name="seconds">Seconds to darkness, and back to light.</param>
    /// <param name="onDark">Called when nothing is to be seen.</param>
    /// <param name="onComplete">Called when all is light again.</param>
    public void Fade(float seconds, Action onDark, Action? onComplete = null)
    {
        if (fadeLock) return;
        fadeLock = true;
        image.Object.Active = true;
        Tweens.Sequence(this).InRealTime().Append(FadeTo(1)).Call(onDark).Append(FadeTo(0)).Call(() =>
        {
            image.Object.Active = false;
            onComplete?.Invoke();
            fadeLock = false;
        });

        Tween FadeTo(float alpha) => image.FadeTo(alpha, seconds).Ease(Ease.Linear);
    }
}
