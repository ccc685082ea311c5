namespace Quenvar.Playthrough;

/// <summary>Sends for the stray dog, watches him come, takes him home and goes for a walk with him.</summary>
sealed class AdoptionBot : Bot
{
    /// <summary>In frames: all clocks stand still while the store asks.</summary>
    const int FramesToRead = 180;

    readonly HeldControlsWatch _controls = new();
    int _framesAsked;
    bool _isSentFor, _isAdopted;

    public override IEnumerable<(string Name, float Value)> Figures =>
        [("adopted", _isAdopted ? 1 : 0), ("controls_held_s", _controls.LongestSeconds)];

    public override void Play(PlayerHands hands)
    {
        var story = Scenes.FindFirst<PetOfferHandler>();
        if (!CanPlay || !story) return;
        if (!_isSentFor)
        {
            _isSentFor = true;
            LaundryLesson.Remember();
            Initialize.AppOpenCount = 2;
            story.StartSequenceFast();
        }
        _controls.Update();
        _isAdopted = InventoryController.Instance.wearingData.HasBought(Pets.Stray.Id);
        var popup = GameManager.Instance.laundryPurchaseProposer.petProposalPopup;
        if (popup.state == PlovikStudio.UIElements.Popup.State.Hidden) _framesAsked = 0;
        else if (++_framesAsked > FramesToRead)
        {
            if (!hands.Tap("TAKE IT")) hands.Tap("Adopt");
            _framesAsked = 0;
        }
        hands.Stick = _isAdopted ? new(MathF.Sin((float)Clock.GameTime), 0) : Vector2.Zero;
    }
}
