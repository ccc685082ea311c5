namespace _Game.Scripts;

/// <summary>Shows a repair bay as it is until it is bought, and then lets its equipment come in two waves.</summary>
public sealed class CarServiceActivationHandler
{
    const float PopSeconds = 0.35f, EquipmentSeconds = 0.45f;

    static readonly Wait PopWait = Wait.Seconds(PopSeconds);

    public SceneObject ground = null!, closed = null!;
    public SceneObject[] firstPhase = [], secondPhase = [];

    public void Show(bool isOpen)
    {
        closed.Active = !isOpen;
        foreach (var part in (SceneObject[])[ground, .. firstPhase, .. secondPhase]) part.Active = isOpen;
    }

    public IEnumerator Open()
    {
        closed.PopOut(PopSeconds);
        ground.PopIn(PopSeconds);
        yield return PopWait;
        foreach (var wave in new[] { firstPhase, secondPhase })
        {
            foreach (var part in wave) part.PopIn(EquipmentSeconds);
            yield return PopWait;
        }
    }
}
