namespace Quenvar.Services;

/// <summary>What kind of network there is.</summary>
public enum NetworkKind { None, Carrier, LocalNetwork }

/// <summary>Tells whether the internet may be reached. Nothing waits for it.</summary>
public interface IReachability
{
    NetworkKind Network { get; }
}
