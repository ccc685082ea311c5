namespace _Game.Scripts;

/// <summary>Lines buttons up more or less closely, as one look of the interface wants it.</summary>
public sealed class RemoteSpacing : RemoteUISetter
{
    public UiFlow layoutGroup = null!;
    public float defaultSpacing1, newSpacing2;

    public override void ConfigUI()
    {
        layoutGroup.Spacing = IsDefault ? defaultSpacing1 : newSpacing2;
        MenuManager.Instance.RefreshButtons();
    }
}
