namespace Quenvar.Services;

/// <summary>Has no dialog, so the game asks in its own way.</summary>
public sealed class SimulatedReview(ServiceScript script) : SimulatedService(script), IReview
{
    public void Request(Action<ServiceAnswer> answered) => Reply(() => answered(new(IsSuccess: false, "There is no dialog for ratings.")));

    public void Launch() { }
}
