namespace _Game.Scripts;

/// <summary>The button above the sheet that opens a shelf.</summary>
public sealed class InventoryHeader : Component
{
    /// <summary>Radius of the corners of all buttons that lead to shelves and their parts.</summary>
    public const float CornerRadius = 38;

    const float ScaleSeconds = 0.3f;

    public PlainButtonParts button = null!;

    /// <summary>Shown while the shelf is locked.</summary>
    public SceneObject padlock = null!;

    /// <summary>How a button looks that leads to the shelf or part that is open, or to another one.</summary>
    public static BoxLook LookOf(bool isOpen) => Buttons.LookOf(isOpen ? Style.Yellow : Style.White, CornerRadius);

    /// <summary>Lets such a button grow, or shrink to its usual size.</summary>
    public static void Scale(SceneObject button, bool isUp, float openScale)
    {
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
        Tweens.Complete(button);
        if (isUp) button.ScaleTo(openScale, ScaleSeconds).From(Vector3.One).Ease(Ease.OutBack);
        else button.ScaleTo(1, ScaleSeconds).Ease(Ease.Linear);
    }

    /// <summary>Locks the shelf or opens it. A character with clothes of its own can't use some shelves.</summary>
    public void LockHeader(bool isLocked)
    {
        button.Control.IsInteractable = !isLocked;
        padlock.Active = isLocked;
    }

    public void ResetHeaderScale()
    {
        Tweens.Kill(button.Control.Object);
        button.Control.Object.LocalScale = new(1);
    }
}
