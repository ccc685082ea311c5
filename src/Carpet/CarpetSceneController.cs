/*
 * Resolves a new CarpetUpgradeButtonActivator when the base controller calls Resolve.
 */
namespace _Game.Scripts;

/// <summary>Wires the carpet shop.</summary>
public sealed class CarpetSceneController : SceneController
{
    protected override void Resolve() => new CarpetUpgradeButtonActivator().Resolve();
}
