namespace Quenvar.Services;

/// <summary>The system's own dialog for ratings.</summary>
public interface IReview
{
    /// <summary>Asks whether the dialog can be had at the moment.</summary>
    void Request(Action<ServiceAnswer> answered);

    /// <summary>Shows the dialog after a successful request.</summary>
    void Launch();
}
