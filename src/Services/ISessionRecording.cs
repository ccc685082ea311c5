namespace Quenvar.Services;

/// <summary>Films the screen, from the first event on that it is told.</summary>
public interface ISessionRecording : IEventSink
{
    /// <summary>Where the film of this session can be watched; null while there is none.</summary>
    string? SessionLink { get; }

    /// <summary>Where all films of this player can be watched; null while there are none.</summary>
    string? VisitorLink { get; }
}
