/*
 * Checks that money paid out as flying icons reaches the balance in full, even when the world ends
 * during the flight. OpenWorld builds a small world with a wallet and counters instead of the
 * whole game, and keeps its saves in a folder of the test's own. Disposing a world and opening
 * another on that folder plays the part of quitting and coming back. IdleInventory and the other
 * managers are static, so a test has one world open at a time.
 */
using _Game.Scripts.Scripts_Glimrod;

namespace Quenvar.Tests;

/// <summary>Money on its way to a counter belongs to the player from the moment it was promised, and every counter tells what he has.</summary>
public sealed class MoneyFlightTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no case sees the saves of another.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("quenvar-").FullName;

    public void Dispose() => Directory.Delete(_folder, true);

    [Theory]
    [InlineData(0, 0)]
    [InlineData(-5, 0)]
    [InlineData(7, 7)]
    [InlineData(45, 20)]
    public void Flying_icons_share_a_payout_without_loss(int amount, int expectedIcons)
    {
        using var world = OpenWorld();
        MenuManager.Instance.EarnCurrency(MenuManager.Instance.mainCanvas, amount);
        int maxSeen = 0;
        // The icons are gone at the end, so their peak is noted while the world runs: 7 coins need
        // 7 icons, 45 share 20, and -5 gets none and pays 0.
        world.Run(5, () => maxSeen = Math.Max(maxSeen, Scenes.FindAll<FloaterCurrency>().Count));
        Assert.Equal((expectedIcons, Math.Max(0, amount), 0), (maxSeen, IdleInventory.TotalMoney, Scenes.FindAll<FloaterCurrency>().Count));
    }

    [Fact]
    public void Quitting_pays_what_is_still_in_the_air()
    {
        using (var world = OpenWorld())
        {
            MenuManager.Instance.EarnCurrency(MenuManager.Instance.mainCanvas, 1000);
            // With a delay of 10 this payout cannot have landed when the world ends, as the wait
            // below gives up after 5 seconds.
            MenuManager.Instance.EarnCurrency(MenuManager.Instance.mainCanvas, 50, 5, delay: 10);
            world.WaitUntil(() => IdleInventory.TotalMoney > 0, 5);
            // Part of the 1000 has landed and part has not, so the world is left in mid-flight;
            // the next one must show 1000 + 50 = 1050.
            Assert.InRange(IdleInventory.TotalMoney, 1, 999);
        }
        using (OpenWorld()) Assert.Equal(1050, IdleInventory.TotalMoney);
    }

    [Fact]
    public void Another_style_of_the_screen_counts_the_same_money()
    {
        using var world = OpenWorld();
        IdleInventory.EarnMoney(7, Content.Currencies.Money);
        Scenes.Create("Styles", build: made => made.Add<EnvSetCheats>().OpenNewUIsSquared());
        var counter = CurrencyUIController.Instance.currencyUis[0];
        Assert.Equal(("7", true), (counter.text.Text, counter.text.Object.IsActiveInScene));
    }

    HeadlessWorld OpenWorld()
    {
        var world = new HeadlessWorld(folder: _folder);
        Business.All = Businesses.All;
        LaundryRemoteConfig.Current = new LaundryRemoteConfig();
        world.Load(Build);
        world.Step(3);
        return world;
    }

    static IEnumerable<float> Build(LoadedScene scene)
    {
        Scenes.Create("AnalyticsManager", build: made => made.Add<AnalyticsManager>());
        Scenes.Create("PersistManager", build: made => made.Add<PersistManager>());
        SoundBuilder.Create();
        Content.WalletSetup.Create(new());
        // The HUD takes the Stick itself, so the object that carries it is made first and searched
        // for it.
        HudBuilder.Create(Scenes.Create("Movement", build: made => made.Add<Stick>()).Find<Stick>()!);
        yield return 1;
    }
}
