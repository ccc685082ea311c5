namespace PlovikStudio.ArcadeIdleSystem.Zones;

/// <summary>Tells whoever stands in a zone that what it sells can't be bought yet. Hears its own contacts.</summary>
public sealed class DropZoneLocker : Component
{
    static readonly NameHash Enable = "Enable", Disable = "Disable";

    public MotionClipPlayer popUpAnimator = null!;

    bool _isPopUpOpened;

    protected override void OnTriggerStay(Collider other)
    {
        if (!_isPopUpOpened && IsPlayer(other)) SetPopUpOpen(true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (_isPopUpOpened && IsPlayer(other)) SetPopUpOpen(false);
    }

    void SetPopUpOpen(bool isOpen)
    {
        _isPopUpOpened = isOpen;
        popUpAnimator.Trigger(isOpen ? Enable : Disable);
    }

    static bool IsPlayer(Collider other)
    {
        var body = other.Object.Tag == PlayerCharacter.PlayerTag ? other.Find<PlayerCharacter>() : null;
        return body && body.CharacterBrain;
    }
}
