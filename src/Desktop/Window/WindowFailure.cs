namespace Quenvar.Desktop;

/// <summary>Says in one sentence why there is no window.</summary>
public sealed class WindowFailure(string message) : Exception(message);
