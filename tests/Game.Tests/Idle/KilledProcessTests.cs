namespace Quenvar.Tests;

/// <summary>Kills a real process again and again while it earns, buys and saves, and looks at what it left.</summary>
public sealed class KilledProcessTests : WorldWithSaves
{
    const int KillCount = 5, FirstMoney = 1_000_000, PricePerPurchase = 7;
    const string RailKey = "band";

    /// <summary>The program to be killed. It says how many diamonds are on the disk for sure.</summary>
    internal static void EarnUntilKilled(string folder)
    {
        using var world = new HeadlessWorld(folder: folder);
        SaveStore.TryClaim();
        SaveStore.WritesInBackground = true;
        var wallet = WorldWithWallet.OpenWallet();
        if (!IdleInventory.persistentBuildings.TryGetValue(RailKey, out var rail))
        {
            IdleInventory.persistentBuildings[RailKey] = rail = new(available: true, unlocked: false, Buildings.SecondRail);
            IdleInventory.EarnMoney(FirstMoney);
        }
        for (int i = 0; i < 10_000; i++)
        {
            IdleInventory.EarnMoney(1, Currencies.Diamond);
            rail.cost.paidAmount += IdleInventory.SpendMoney(PricePerPurchase);
            wallet.CacheBuildingPersistData();
            if (i % 4 != 0) continue;
            SaveStore.WaitForDisk();
            Console.WriteLine($"saved {IdleInventory.TotalDiamond} ");
        }
    }

    [Fact]
    public void A_killed_process_loses_no_saved_money_and_no_payment()
    {
        var warnings = new List<string>();
        Log.OnLine += Record;
        var random = new Random(1);
        for (int kill = 0; kill < KillCount; kill++)
        {
            int saved = ReadSavedDiamonds(Program.RunAndKill(random.Next(60), Folders.Data));
            Restart();
            // What takes its place together is finished by whoever has the folder next.
            Assert.True(SaveStore.TryClaim());
            SaveClaim.Release();
            WorldWithWallet.OpenWallet();
            Assert.Empty(warnings);
            Assert.InRange(IdleInventory.TotalDiamond, saved, int.MaxValue);
            int missing = FirstMoney - IdleInventory.TotalMoney;
            Assert.InRange(IdleInventory.persistentBuildings[RailKey].cost.paidAmount, missing, missing + (kill + 1) * PricePerPurchase);
        }
        Log.OnLine -= Record;

        void Record(LogLine line) => warnings.Add(line.Text);
    }

    static int ReadSavedDiamonds(string said) =>
        said.Split('\n').Where(line => line.StartsWith("saved") && line.EndsWith(' ')).Max(line => int.Parse(line[6..]));
}
