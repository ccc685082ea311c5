namespace _Game.Scripts;

/// <summary>Hears of themes while it is on, and once at its start, as its scene may come later than the theme.</summary>
public abstract class ThemeListener : Component, IGameEventListener<object?>
{
    public EnvironmentController surroundings = null!;

    public abstract void OnEventRaised(object? theme);

    protected override void OnEnable()
    {
        surroundings.onEnvChanged.RegisterListener(this);
        OnEventRaised(EnvironmentController.CurrentEnvType);
    }

    protected override void OnDisable() => surroundings.onEnvChanged.UnregisterListener(this);
}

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

/// <summary>Gives its object another size at Halloween.</summary>
public sealed class TileChanger : ThemeListener
{
    public Vector3 normalScale = Vector3.One, halloweenScale = Vector3.One;

    public void OnEnvChange(object? theme)
    {
        if (theme is EnvironmentTypes type) Object.LocalScale = type == EnvironmentTypes.Halloween ? halloweenScale : normalScale;
    }

    public override void OnEventRaised(object? theme) => OnEnvChange(theme);
}
