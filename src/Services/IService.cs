namespace Quenvar.Services;

/// <summary>How a request ended; the message says why it failed.</summary>
public readonly record struct ServiceAnswer(bool IsSuccess, string Message = "");

/// <summary>
/// A service outside the program. No service answers inside the call:
/// every request is answered once, on a later frame, on the main thread, also when it fails.
/// </summary>
public interface IService
{
    /// <summary>Whether the service has started and can be used.</summary>
    bool IsInitialized { get; }

    void Start(Action<ServiceAnswer> answered);
}
