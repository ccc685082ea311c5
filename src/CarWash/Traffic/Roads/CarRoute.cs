using _Game.Scripts.CarWashSystems.RoadSystem;

namespace Quenvar.CarWash;

/// <summary>Where a kind of car comes in, waits and leaves. Some wait nowhere: they come when there is a place for them.</summary>
public sealed record CarRoute(Point EntrancePoint, Point? QueuePoint, Point ExitPoint);
