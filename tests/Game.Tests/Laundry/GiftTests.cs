using _Game.Scripts;
using PlovikStudio.ArcadeIdleSystem.Configs;
using PlovikStudio.Managers;
using PlovikStudio.UIElements;
using Quenvar.Engine;
using Quenvar.Places;

namespace Quenvar.Tests;

/// <summary>What the laundry gives away, in the whole game: it has to reach the wallet, once.</summary>
public sealed class GiftTests : GameRun
{
    [Fact]
    public void A_new_player_spins_the_box_and_gets_a_kind_prize()
    {
        Open();
        var box = Scenes.FindFirst<MysteryBoxPopup>(inactive: true)!;
        box.popUp.Show();
        World.Run(2);
        box.SpinSlowly(false);
        for (int i = 0; i < 20; i++) { World.Run(1); Console.WriteLine($"{i} {box.singleSpinDuration} {box.claimPopup.Object.Active}"); }
    }

    void Open()
    {
        Start();
        WalkTheFirstStep();
        GameManager.configs.rewardShowingState = RewardShowingStates.UI;
        PersistManager.Instance.IsOnboardingDone = true;
        LaundryGifts.Add(default, Scenes.Create("Offers").Add<RewardOfferManager>());
        World.Run(1);
    }
}
