using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Quenvar.Tests;

/// <summary>A game that an earlier version saved: fields may come, but one that goes or changes its name takes away what players have.</summary>
public sealed class EarlierSaveTests : GameRun
{
    string SaveFolder => Path.Combine(Folder, "saves");

    [Fact]
    public void An_earlier_save_is_read_with_every_field_and_written_with_them()
    {
        var files = StartFrom(ReadSave());
        Assert.Equal((true, 227, true), (PlayerRecord.isOnboardingDone, Purse.Money, CurrentScene.Find(Buildings.SecondWashingMachine).IsUnlocked));
        Restart();
        Assert.Empty(files.SelectMany(file => FindLost(file.Value, JsonNode.Parse(File.ReadAllText(Path.Combine(SaveFolder, file.Key))), file.Key)));
    }

    [Theory]
    [InlineData(int.MinValue)]
    [InlineData(0)]
    [InlineData(int.MaxValue)]
    public void A_damaged_save_with_one_number_for_all_keeps_neither_player_nor_machine_from_work(int number)
    {
        StartFrom(Regex.Replace(ReadSave(), @"(?<=: )[\d.]+", $"{number}"));
        WaitForDoors();
        AssertCanWalk();
        var machine = (WashMachine)CurrentScene.Find(Buildings.SecondWashingMachine);
        machine.inputStorage.AddItemInstantly(Pool.Take(Currencies.DirtyCloth.template!));
        World.WaitUntil(() => machine.outputStorage.items.Count > 0, 20);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(int.MaxValue)]
    public void Damaged_numbers_of_purchases_keep_no_business_from_opening(int number)
    {
        Start();
        WaitForGame();
        SaveStore.SaveSafely(CarpetUpgradeController.DataKey, CarpetUpgradeController.DataKey,
            new OrderedDictionary<CarpetUpgradeType, int>(Enum.GetValues<CarpetUpgradeType>().ToDictionary(static type => type, _ => number)));
        var upgrades = new CarWashUpgrades();
        var counts = upgrades.All.Select(static upgrade => upgrade.upgradeKey)
            .Concat(new CarWashWorkerKinds(upgrades).All.Select(static kind => kind.workerKey)).ToDictionary(static key => key, _ => number);
        foreach (string key in new[] { CarWashSaveKeys.PlayerLevels, CarWashSaveKeys.WorkerLevels, "carwash_hired" })
            new SavedValue<Dictionary<string, int>>(key, []).Save(counts);
        Visit(SceneType.Carpet, SceneType.Carwash);
    }

    static string ReadSave()
    {
        using var file = new StreamReader(typeof(EarlierSaveTests).Assembly.GetManifestResourceStream("EarlierSave.json")!);
        return file.ReadToEnd();
    }

    /// <summary>Starts the game with all files of a save, and gives them back.</summary>
    JsonObject StartFrom(string save)
    {
        var files = JsonNode.Parse(save)!.AsObject();
        Directory.CreateDirectory(SaveFolder);
        foreach (var (name, content) in files) File.WriteAllText(Path.Combine(SaveFolder, name), $"{content}");
        Start();
        WaitForGame();
        return files;
    }

    static IEnumerable<string> FindLost(JsonNode? saved, JsonNode? now, string path) => saved switch
    {
        _ when now is null && saved is not null => [path],
        JsonObject fields => fields.SelectMany(field => FindLost(field.Value, now![field.Key], $"{path}/{field.Key}")),
        JsonArray list => list.SelectMany((value, index) => FindLost(value, now![index], $"{path}/{index}")),
        _ => [],
    };
}
