namespace Quenvar.Engine;

/// <summary>When a component's hooks run among all others: smaller numbers first, equal ones by hierarchy.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HookOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
