namespace PlovikStudio.RemoteConfigs;

/// <summary>Reads a list from the JSON text inside a string, and accepts nothing else.</summary>
public sealed class StringListConverter : ZandrelSDK.Core.Utilities.Converters.StringListConverter;
