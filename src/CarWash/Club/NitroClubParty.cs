using PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages;

namespace Quenvar.CarWash;

/// <summary>
/// The open club: guests dance on its roof, and its music is heard the better the nearer one comes. Its club resolves it and opens it once.
/// </summary>
public sealed class NitroClubParty : Component
{
    const float RollSeconds = 0.9f, RolledScale = 0.07f, LoudDistance = 9, SilentDistance = 20;

    /// <summary>The club's shutter, which rolls up as it shrinks along z.</summary>
    public SceneObject shutter = null!;

    /// <summary>Lights and guests, shown once the club is open.</summary>
    public SceneObject party = null!;

    public SoundSource music = null!;

    /// <summary>The car wash's music, which makes way for the club's.</summary>
    public SoundSource yardMusic = null!;

    /// <summary>Money that lies at the club's door once.</summary>
    public OneTimeMoneyPrize prize = null!;

    public PlayerMovement player = null!;

    public void Resolve(bool isOpen)
    {
        prize.Resolve();
        party.Active = isOpen;
        if (isOpen)
        {
            shutter.LocalScale = new(1, 1, RolledScale);
            Begin();
        }
        else
        {
            prize.Object.Active = false;
            Enabled = false;
        }
    }

    public void Open()
    {
        shutter.ScaleZTo(RolledScale, RollSeconds).Ease(Ease.InOutSine);
        party.PopIn(RollSeconds);
        prize.TweenOpen();
        SoundManager.Instance.PlaySound(SoundType.CleaningComplete);
        Begin();
    }

    protected override void OnFrame()
    {
        float distance = (player.Position - Position).Flat().Length();
        music.Volume = 1 - Numbers.InverseLerp(LoudDistance, SilentDistance, distance);
        yardMusic.Volume = 1 - music.Volume;
    }

    void Begin()
    {
        Enabled = true;
        music.Play();
    }
}
