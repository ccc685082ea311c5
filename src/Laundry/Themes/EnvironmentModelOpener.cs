namespace _Game.Scripts;

/// <summary>Shows what belongs to one theme, and hides what has to go for it.</summary>
public sealed class EnvironmentModelOpener : ThemeListener
{
    public EnvironmentTypes targetType;
    public List<SceneObject> openingObjects = [], closingObjects = [];

    public void TryOpenModel(object? theme)
    {
        if (theme is EnvironmentTypes type) SetActivateObjs(type == targetType);
    }

    public void SetActivateObjs(bool isOpen)
    {
        foreach (var shown in openingObjects) shown.Active = isOpen;
        foreach (var hidden in closingObjects) hidden.Active = !isOpen;
    }

    public override void OnEventRaised(object? theme) => TryOpenModel(theme);
}
