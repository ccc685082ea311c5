namespace Quenvar.Playthrough;

/// <summary>Buys what the stray dog waits for, watches him come, takes him home and goes for a walk with him.</summary>
sealed class AdoptionBot : Bot
{
    /// <summary>In frames: all clocks stand still while the store asks.</summary>
    const int Patience = 180;

    readonly HeldControls _controls = new();
    int _asked;
    bool _isAdopted;

    public override IEnumerable<(string Name, float Value)> Figures => [("adopted", _isAdopted ? 1 : 0), ("controls_held_s", _controls.Longest)];

    public override void Play(PlayerHands hands)
    {
        if (!CanPlay || !Scenes.FindFirst<PetOfferHandler>()) return;
        PersistManager.Instance.IsOnboardingDone = true;
        Initialize.AppOpenCount = 2;
        var band = PresentScene.Find(Buildings.SecondRail);
        if (!band.IsUnlocked) band.UnlockBuildingWithSave();
        _controls.Look();
        _isAdopted = InventoryController.Instance.wearingData.HasBought(Pets.Stray.Id);
        var popup = GameManager.Instance.laundryPurchaseProposer.petProposalPopup;
        if (popup.state == PlovikStudio.UIElements.Popup.State.Hidden) _asked = 0;
        else if (++_asked > Patience)
        {
            if (!hands.Tap("TAKE IT")) hands.Tap("Adopt");
            _asked = 0;
        }
        hands.Stick = _isAdopted ? new(MathF.Sin((float)Clock.GameTime), 0) : Vector2.Zero;
    }
}
