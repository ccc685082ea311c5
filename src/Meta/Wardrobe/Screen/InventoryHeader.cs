namespace _Game.Scripts;

/// <summary>The button above the sheet that opens a shelf.</summary>
public sealed class InventoryHeader : Component
{
    public PlainButtonParts button = null!;

    /// <summary>Shown while the shelf is locked.</summary>
    public SceneObject padlock = null!;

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
