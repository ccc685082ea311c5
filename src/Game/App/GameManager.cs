using PlovikStudio.Utilities;

namespace PlovikStudio.Managers;

/// <summary>The hub that features reach each other through. Start-up wires it in two steps.</summary>
public sealed partial class GameManager : Singleton<GameManager>
{
}
