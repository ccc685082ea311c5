namespace _Game.Scripts;

/// <summary>A label beside the wardrobe's stand that slides in from the left and writes its text letter by letter.</summary>
public sealed class WardrobeStatsContainer : Component
{
    const float SlideSeconds = 0.15f, TypeSeconds = 0.4f, TiltSeconds = 0.07f, TiltDegrees = 35;

    public bool isOpened;
    public UiImage bg = null!;
    public UiRect container = null!;
    public UiImage icon = null!;
    public UiText text = null!;

    /// <summary>The text that the label is to show.</summary>
    public string currentText = "";

    Tween _typing;

    /// <summary>Opens or closes the label. False if it was so already.</summary>
    public bool SetEnable(bool isOpen, float delay)
    {
        if (isOpen == isOpened) return false;
        isOpened = isOpen;
        Tweens.Kill(container);
        if (isOpen)
        {
            text.Text = "";
            container.Object.Active = true;
            container.AnchoredMoveXTo(0, SlideSeconds).Ease(Ease.Linear).Delay(delay).OnComplete(() => ChangeText(delay));
        }
        else container.AnchoredMoveXTo(-container.Width, SlideSeconds).Ease(Ease.Linear).Delay(delay)
            .OnComplete(() => container.Object.Active = false);
        return true;
    }

    /// <summary>Opens a closed label; an open one gets its new text.</summary>
    public void ControlAndChangeString(float delay)
    {
        if (!SetEnable(isOpen: true, delay)) ChangeText(delay);
    }

    public void ChangeText(float delay)
    {
        _typing.Kill();
        text.Text = "";
        _typing = Tween.TypeText(this, currentText, TypeSeconds, letters => text.Text = letters).Ease(Ease.OutQuart).Delay(delay);
    }

    /// <summary>Lets the label's icon wobble into the new picture, or just shows it.</summary>
    public void ChangeIconSprite(Picture sprite, bool immediately)
    {
        Tweens.Kill(icon);
        icon.Rect.TurnDegrees = 0;
        if (immediately || icon.Picture == sprite)
        {
            icon.Picture = sprite;
            return;
        }
        Tweens.Sequence(icon).Append(icon.LocalRotateTo(new Vector3(0, 0, -TiltDegrees), TiltSeconds)).Call(() => icon.Picture = sprite)
            .Append(icon.LocalRotateTo(new Vector3(0, 0, TiltDegrees), 2 * TiltSeconds))
            .Append(icon.LocalRotateTo(Vector3.Zero, TiltSeconds));
    }

    public void ChangeBgColor(Rgba colour) => bg.Colour = colour;

    protected override void OnCreate()
    {
        container.AnchoredPosition = new(-container.Width, 0);
        container.Object.Active = false;
    }
}
