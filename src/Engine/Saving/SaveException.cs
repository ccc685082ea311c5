namespace Quenvar.Engine;

/// <summary>A save file is damaged, encrypted differently than asked for, or holds a value of another kind.</summary>
public sealed class SaveException(string message, Exception? cause = null) : Exception(message, cause);
