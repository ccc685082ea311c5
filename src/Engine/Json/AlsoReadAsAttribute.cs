namespace Quenvar.Engine;

/// <summary>A second text under which configuration may name a member of an enumeration.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AlsoReadAsAttribute(string text) : Attribute
{
    public string Text => text;
}
