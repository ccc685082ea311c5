namespace PlovikStudio.RemoteConfigs;

/// <summary>Reads an enumeration; a text that means nothing leaves the member as it was.</summary>
public sealed class EnumConverter : TextEnumConverter
{
    protected override bool IsStrict => false;
}
