using PlovikStudio.EventBroadcastSystem;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>What the laundry's surroundings look like. Lives in the managers scene; whatever belongs to a theme listens.</summary>
public sealed class EnvironmentController : Component
{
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
