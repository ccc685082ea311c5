namespace _Game.Scripts.CarWashSystems.CarWashUtilities;

/// <summary>Turns a sign in the world to the usual view from above whenever it is switched on, however its owner stands.</summary>
public sealed class WorldCanvasRotation : Component
{
    protected override void OnEnable() => Rotation = Rotations.LookRotation(new(0, 1, -1), default);
}
