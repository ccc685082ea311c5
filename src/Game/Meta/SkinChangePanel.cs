using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>The wardrobe's window. Tells whatever lies in its way when it opens and closes.</summary>
public sealed class SkinChangePanel : Component
{
    public static event Action? onSkinChangePanelOpened, onSkinChangePanelClosed;

    static SkinChangePanel() => Statics.OnReset(() =>
    {
        onSkinChangePanelOpened = null;
        onSkinChangePanelClosed = null;
    });

    protected override void OnEnable() => onSkinChangePanelOpened.Raise();

    protected override void OnDisable() => onSkinChangePanelClosed.Raise();
}
