/*
 * Lists the properties that key level tables; the parsers' Create tries them in this order.
 */
namespace PlovikStudio.RemoteConfigs;

public enum IdleRemotePropertyType
{
    Buy,
    Hire,
    Capacity,
    InputCapacity,
    OutputCapacity,
    MovementSpeed,
    StackDuration,
    ProduceDuration,
}
