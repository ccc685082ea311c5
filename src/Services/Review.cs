namespace Quenvar.Services;

/// <summary>The system's own dialog for ratings.</summary>
public interface IReview
{
    /// <summary>Asks whether the dialog can be had at the moment.</summary>
    void Request(Action<ServiceAnswer> answered);

    /// <summary>Shows it after a successful request.</summary>
    void Launch();
}

/// <summary>Has no dialog, so the game asks in its own way.</summary>
public sealed class SimulatedReview(ServiceScript script) : SimulatedService(script), IReview
{
    public void Request(Action<ServiceAnswer> answered) => Reply(() => answered(new(false, "There is no dialog for ratings.")));

    public void Launch() { }
}
