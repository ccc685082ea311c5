using PlovikStudio.Utilities;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Leads into the wardrobe.</summary>
public sealed class SkinChangeController : Singleton<SkinChangeController>
{
    public SkinChangePanel skinChangePanel = null!;

    public bool isOpened => skinChangePanel.Object.Active;

    public void GoToWardrobe() => skinChangePanel.Object.Active = true;

    /// <summary>Nothing happens if it isn't open.</summary>
    public void GoBackFromWardrobe() => skinChangePanel.Object.Active = false;
}
