using PlovikStudio.EventBroadcastSystem;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Parts of the interface that take the colour of the theme.</summary>
public sealed class ImageBlock
{
    public List<UiImage> images = [];
    public Rgba pinkColor = 0xFF8FC7;
}

/// <summary>What the laundry's surroundings look like. Lives in the managers scene; whatever belongs to a theme listens.</summary>
public sealed class EnvironmentController : Component
{
    public ImageBlock images = new();

    /// <summary>Carries the theme.</summary>
    public ObjectEvent onEnvChanged = new();

    /// <summary>The theme has changed, all listeners of <see cref="onEnvChanged"/> included.</summary>
    public event Action? onEnvironmentChanged;

    public static EnvironmentTypes CurrentEnvType
    {
        get => PersistManager.Instance.LastSelectedEnvType;
        set => PersistManager.Instance.LastSelectedEnvType = value;
    }

    public void ChangeProps(EnvironmentTypes theme)
    {
        onEnvChanged.Raise(theme);
        onEnvironmentChanged.Raise();
    }
}
