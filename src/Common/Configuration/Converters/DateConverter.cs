namespace PlovikStudio.RemoteConfigs;

/// <summary>Reads dates as people write them in the remote service: 27-04-2023 18:00, local time.</summary>
public sealed class DateConverter() : ZandrelSDK.Core.Utilities.Converters.DateConverter("dd-MM-yyyy HH:mm");
