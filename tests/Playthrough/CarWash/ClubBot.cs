/*
 * Prepares the yard once, then walks to the drop zone of the automatic washing section and waits
 * there until it is unlocked. After that the player stands still until the club's payment holder
 * is available, gets the keys and walks to the club.
 */
namespace Quenvar.Playthrough;

/// <summary>
/// Buys the first thing that brings keys, watches the film about the club, pays for it with the keys that are missing, and stays there.
/// </summary>
sealed class ClubBot : Bot
{
    const int StartMoney = 500;

    /// <summary>
    /// Unlocked outright in Prepare, whereas the automatic washing section is paid for from the
    /// start money.
    /// </summary>
    static readonly BuildingItem[] EarlierBuildings = [Buildings.CarWashingService1, Buildings.CarWashingService2, Buildings.CarRepairSection];

    readonly PathGuide _guide = new();
    bool _isPrepared, _hasKeys;

    public override IEnumerable<(string Name, float Value)> Figures =>
    [
        ("keys", IdleInventory.Instance.state.GetCurrencyAmountBy(Currencies.NitroKey)),
        ("open", Club is var club && club && club.paymentHolder.isUnlocked ? 1 : 0),
    ];

    static NitroClub? Club => Scenes.FindFirst<NitroClub>();

    public override void Play(PlayerHands hands)
    {
        hands.Stick = default;
        if (!Enter(SceneType.Carwash)) return;
        if (!_isPrepared) Prepare();
        var section = CurrentScene.Find(Buildings.AutoWashingSection);
        var club = Club!;
        if (!section.IsUnlocked)
        {
            _guide.Lead(hands, section.dropZone!.Position);
            return;
        }
        if (!club.PaymentHolder.IsAvailable) return;
        // Grants the full target on top of any keys already held; the flag keeps this from
        // happening again in each frame.
        if (!_hasKeys) IdleInventory.EarnMoney(club.progressBar.targetCount, Currencies.NitroKey);
        _hasKeys = true;
        _guide.Lead(hands, club.Position);
    }

    void Prepare()
    {
        _isPrepared = true;
        Scenes.FindFirst<CarWashOnboarding>()!.SkipIntroBoarding();
        IdleInventory.EarnMoney(StartMoney, Currencies.CarWashMoney);
        CurrentScene.Unlock(EarlierBuildings);
    }
}
