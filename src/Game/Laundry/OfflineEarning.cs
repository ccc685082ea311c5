using System.Globalization;
using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Notes when the player turns away from the laundry, so that he can be paid for the time. Stands in the laundry's scene.</summary>
public sealed class OfflineEarning : Component
{
    public static void SaveQuitDate() => PersistManager.Instance.QuitDate = Clock.Now.ToBinary().ToString(CultureInfo.InvariantCulture);

    protected override void OnEnable() => FocusManager.onApplicationUnfocused += SaveQuitDate;

    protected override void OnDisable() => FocusManager.onApplicationUnfocused -= SaveQuitDate;
}
