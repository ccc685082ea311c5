namespace Quenvar.Services;

/// <summary>Values by key, as texts. After a failure they are those that hold instead, or none.</summary>
public readonly record struct RemoteValues(ServiceAnswer Answer, IReadOnlyDictionary<string, string> Values);

/// <summary>Values that can be changed without a new version of the game.</summary>
public interface IRemoteConfiguration : IService
{
    /// <summary>Fetches the newest values and makes them the ones in force.</summary>
    void FetchAndActivate(Action<RemoteValues> answered);
}
