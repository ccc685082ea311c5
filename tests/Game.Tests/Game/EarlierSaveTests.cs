using System.Text.Json.Nodes;

namespace Quenvar.Tests;

/// <summary>A game that was saved by an earlier version: fields may come, but one that goes or gets another name takes away what players have.</summary>
public sealed class EarlierSaveTests : GameRun
{
    [Fact]
    public void An_earlier_save_is_read_with_every_field_and_written_with_them()
    {
        using var stream = typeof(EarlierSaveTests).Assembly.GetManifestResourceStream("EarlierSave.json")!;
        var files = JsonNode.Parse(stream)!.AsObject();
        string saves = Directory.CreateDirectory(Path.Combine(Folder, "saves")).FullName;
        foreach (var (name, content) in files) File.WriteAllText(Path.Combine(saves, name), $"{content}");
        Start();
        WaitForGame();
        Assert.Equal((true, 227, true), (PlayerRecord.isOnboardingDone, Purse.Money, CurrentScene.Find(Buildings.SecondWashingMachine).IsUnlocked));
        Restart();
        Assert.Empty(files.SelectMany(file => FindLost(file.Value, JsonNode.Parse(File.ReadAllText(Path.Combine(saves, file.Key))), file.Key)));
    }

    static IEnumerable<string> FindLost(JsonNode? saved, JsonNode? now, string path) => saved switch
    {
        _ when now is null && saved is not null => [path],
        JsonObject fields => fields.SelectMany(field => FindLost(field.Value, now![field.Key], $"{path}/{field.Key}")),
        JsonArray list => list.SelectMany((value, index) => FindLost(value, now![index], $"{path}/{index}")),
        _ => [],
    };
}
