using PlovikStudio.Managers;
using Quenvar.Engine;

namespace _Game.Scripts;

/// <summary>Keeps its object where the player is, without turning with him. Works after all movement.</summary>
[Order(-10)]
public sealed class PlayerCompanion : Component
{
    protected override void OnLateFrame() => Position = GameManager.Instance.PlayerTransform.Position;
}
