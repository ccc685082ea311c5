using PlovikStudio.RemoteConfigs.Parser;

namespace Quenvar.Tests;

/// <summary>A world with the shipped configuration and a wallet, both there again after a restart.</summary>
public abstract class WorldWithWallet : WorldWithSaves
{
    protected WorldWithWallet() => Wallet = OpenWallet();

    protected IdleInventory Wallet { get; private set; }

    protected void Reopen()
    {
        Restart();
        Wallet = OpenWallet();
    }

    /// <summary>What start-up does before anybody asks the wallet for something.</summary>
    internal static IdleInventory OpenWallet()
    {
        LaundryRemoteConfig.Current = ConfigurationJson.Read<LaundryRemoteConfig>(ShippedConfiguration.Text)!;
        LaundryRemoteConfig.Current.characters = CharacterConfigParser.Instance.Create(ShippedConfiguration.Values);
        LaundryRemoteConfig.Current.buildings = BuildingConfigParser.Instance.Create(ShippedConfiguration.Values);
        LaundryRemoteConfig.Initialize();
        Scenes.Create("Managers", build: static made =>
        {
            made.Add<AnalyticsManager>();
            made.Add<PersistManager>();
            made.Add<LookAtManager>();
            made.Add<ScoreCounter>();
        });
        SoundBuilder.Create();
        return Content.WalletSetup.Create(Buildings.MakeKeys());
    }
}
