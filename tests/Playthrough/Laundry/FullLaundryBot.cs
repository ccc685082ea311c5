/*
 * Fits out the whole laundry at once and then keeps its books. Play waits until the game can be
 * played and a customer manager exists, then calls Begin once. From then on it updates the ledger
 * in each call and repeats the unlocking at intervals.
 */
namespace Quenvar.Playthrough;

/// <summary>Buys all that the laundry has as soon as it is open, and then only looks on, from above if wanted.</summary>
sealed class FullLaundryBot(bool isSeenWhole = false) : Bot
{
    const int HiresOfEach = 5, FramesBetweenPurchases = 60;

    LaundryLedger? _ledger;

    /// <summary>There is always more to buy.</summary>
    public override bool HasSetOut => false;

    /// <summary>
    /// Empty until Begin has made the ledger.
    /// </summary>
    public override IEnumerable<(string Name, float Value)> Figures => _ledger?.Figures ?? [];

    public override void Play(PlayerHands hands)
    {
        if (_ledger is not null)
        {
            _ledger.Update();
            if (Clock.Frame % FramesBetweenPurchases == 0) CurrentScene.UnlockAll();
        }
        else if (CanPlay && Scenes.FindFirst<CustomerManager>()) Begin();
    }

    void Begin()
    {
        // A ledger that is not null is also the sign that Begin has run, so Play does not come
        // here again.
        _ledger = new();
        LaundryLesson.End();
        var guide = LaundryTutorialManager.Instance;
        guide.onBoardingDash.ActivateOnBoarding(false);
        foreach (var arrow in guide.arrowList) arrow.Active = false;
        GameManager.Instance.arrowLooker.Object.Active = false;
        CurrentScene.UnlockAll();
        // Three kinds with five hires each make 15 workers.
        foreach (var kind in new[] { Characters.DirtyClothesCarrier, Characters.CleanClothesCarrier, Characters.ShoeCarrier })
            for (int i = 0; i < HiresOfEach; i++) IdleInventory.GetNewCharacter(kind);
        CharacterItem[] trained = [Characters.Player, Characters.DirtyClothesCarrier, Characters.CleanClothesCarrier, Characters.ShoeCarrier];
        // Raises each upgrade of each kind level by level until no next one is left; the loop
        // relies on every call moving NextUpgrade on.
        foreach (var kind in trained)
            foreach (var type in kind.upgradeDict.Keys)
                while (IdleInventory.GetCharacterData(kind).upgrades[$"{type}"].NextUpgrade is not null)
                    IdleInventory.UpgradeCharacterLevel(kind, 0, type, isFree: true);
        if (isSeenWhole) AddBirdsView();
    }

    static void AddBirdsView() => Scenes.Create("Bird", build: made =>
    {
        made.Position = new(-13, 58, -42);
        made.Rotation = Angles.ToQuaternion(new(50, 0, 0));
        made.Add<CameraShot>(shot =>
        {
            shot.FieldOfViewDegrees = 36;
            shot.Priority = 100;
        });
    });
}
