namespace _Game.Scripts;

/// <summary>Shows each room of the carpet shop as it was left, when the shop is entered. The rooms hang below it.</summary>
public sealed class EnvironmentExtendHandler : Component
{
    List<IEnvironmentExtender> _environmentExtenders = [];

    protected override void OnCreate()
    {
        _environmentExtenders = Object.FindAllInChildren<IEnvironmentExtender>();
        foreach (var room in _environmentExtenders) room.ResolveDependencies(this);
    }

    protected override void OnStart()
    {
        var order = _environmentExtenders.OrderByDescending(static room => room.InitializationOrder).ToList();
        foreach (var room in order) room.TryClosing();
        order.Reverse();
        foreach (var room in order) room.TryOpening();
    }
}
