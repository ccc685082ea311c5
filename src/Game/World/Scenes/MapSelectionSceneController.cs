namespace _Game.Scripts;

/// <summary>Wires the map that leads from one business to the next.</summary>
public sealed class MapSelectionSceneController : SceneController
{
    public override string SceneEventCategory => "map";

    protected override void Resolve() => new NullUpgradeButton().Resolve();
}
