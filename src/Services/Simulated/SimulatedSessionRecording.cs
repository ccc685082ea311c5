/*
 * Derives both links from the remembered events: null until the first one is sent, then fixed, as
 * the queue never empties again.
 */
namespace Quenvar.Services;

/// <summary>Films nothing. Its links lead nowhere.</summary>
public sealed class SimulatedSessionRecording(ServiceScript script) : SimulatedEventSink(script, "Session recording"), ISessionRecording
{
    public string? SessionLink => VisitorLink is { } films ? $"{films}/latest" : null;

    public string? VisitorLink => Events.Count > 0 ? "https://films.invalid/player" : null;
}
