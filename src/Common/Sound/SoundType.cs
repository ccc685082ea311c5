/*
 * Keys under which SoundManager finds a clip and its volume; a type that the sound settings don't
 * list stays silent, and one listed twice throws at start.
 */
namespace _Game.Scripts;

/// <summary>All sounds that play once.</summary>
public enum SoundType
{
    Pop, Click, Money, Tick, EarnReward, ButtonClick, ButtonBuy, Halloween, King, CarpetUpgrade, CarpetCash, CarpetRoll, VacuumPop, Slap,
    /// <summary>
    /// SoundManager picks one of the three bubble pops at random for each burst.
    /// </summary>
    BubblePop1, BubblePop2, BubblePop3, CleaningComplete, CarHorn1, CarHorn2, DogWhine, RoyalIntroduction, PotionPopup, SuperCleanerPopup,
    DoubleIncomePopup, DronePopup, MoneyCasePopup, WorkerPopup, ZoneUnlock, WorkerFit, ShopButtonClick, CloseButton, WorkerHelloFemale, WcHello,
    SelfHello, MakeAvailable, KeyCollect,
}
