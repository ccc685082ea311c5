using PlovikStudio.RemoteConfigs;
using Quenvar.Engine;

namespace PlovikStudio.Managers;

public partial class GameManager
{
    /// <summary>The configuration in force; none until start-up has read it.</summary>
    public static LaundryRemoteConfig configs = null!;

    static GameManager() => Statics.OnReset(() => configs = null!);
}
