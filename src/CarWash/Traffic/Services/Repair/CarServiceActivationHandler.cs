namespace _Game.Scripts;

/// <summary>Shows a repair bay as it is until it is bought, and then lets its equipment come in two phases.</summary>
public sealed class CarServiceActivationHandler
{
    const float PopSeconds = 0.35f, EquipmentSeconds = 0.45f;

    static readonly Wait PopWait = Wait.Seconds(PopSeconds);

    public SceneObject ground = null!, closed = null!;
    public SceneObject[] firstPhase = [], secondPhase = [];

    SceneObject[][] Phases => [firstPhase, secondPhase];

    public void Show(bool isOpen)
    {
        closed.Active = !isOpen;
        ground.Active = isOpen;
        foreach (var phase in Phases)
            foreach (var part in phase) part.Active = isOpen;
    }

    public IEnumerator Open()
    {
        closed.PopOut(PopSeconds);
        ground.PopIn(PopSeconds);
        yield return PopWait;
        foreach (var phase in Phases)
        {
            foreach (var part in phase) part.PopIn(EquipmentSeconds);
            yield return PopWait;
        }
    }
}
