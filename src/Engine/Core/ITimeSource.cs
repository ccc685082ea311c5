namespace Quenvar.Engine;

/// <summary>Where time comes from. Tests put one in that they move by hand.</summary>
public interface ITimeSource
{
    /// <summary>Seconds that only ever grow.</summary>
    double Seconds { get; }

    /// <summary>Local wall clock.</summary>
    DateTime Now { get; }
}
