using System.Text.RegularExpressions;

namespace PlovikStudio.RemoteConfigs.Parser;

/// <summary>Finds a building by any of its keys but plain capacity and hire, which are read once it is found.</summary>
public sealed partial class BuildingConfigParser : RemoteConfigParser<BuildingConfigParser>
{
    protected override string Prefix => "building";
    protected override Regex RegexId => IdPattern();

    [GeneratedRegex("(?<=building_).*(?=_buy|_.*_capacity|_.*_speed|_.*_duration)", RegexOptions.Singleline | RegexOptions.ExplicitCapture)]
    private static partial Regex IdPattern();
}
