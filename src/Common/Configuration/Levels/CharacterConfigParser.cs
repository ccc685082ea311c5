/*
 * Cuts character ids out of fetched keys, so that the inherited Create can gather level tables
 * under them.
 */
using System.Text.RegularExpressions;

namespace PlovikStudio.RemoteConfigs.Parser;

public sealed partial class CharacterConfigParser : RemoteConfigParser<CharacterConfigParser>
{
    protected override string Prefix => "character";
    protected override Regex RegexId => IdPattern();

    /// <summary>
    /// The greedy match backs off only as far as the property's name: character_a_1_movement_speed
    /// gives a_1.
    /// </summary>
    [GeneratedRegex("(?<=character_).*(?=_hire|_capacity|_.*_speed|_.*_duration)", RegexOptions.Singleline | RegexOptions.ExplicitCapture)]
    private static partial Regex IdPattern();
}
