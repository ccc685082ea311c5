namespace Quenvar.CarWash;

/// <summary>
/// What a potion does and how that feels: strength, bubbles behind the feet, a coloured rim round the screen, a swaying camera and hurried music.
/// Each kind of potion has one and starts and stops it.
/// </summary>
public sealed class PotionEffect
{
    public Template<PotionParticle> potionParticlePrefab = null!;
    public Template<PotionCanvasFX> potionCanvasFXPrefab = null!;

    /// <summary>The player, who drinks the potion.</summary>
    public CarwashPlayerBrain player = null!;

    /// <summary>The camera, which sways while the potion works.</summary>
    public CarwashCameraZoomer cameraZoomer = null!;

    /// <summary>Sound of drinking the potion.</summary>
    public SoundClip? sound;

    PotionParticle? _potionParticle;
    PotionCanvasFX? _potionCanvasFX;
    int _requestId;

    /// <summary>Whether any potion works, not only this one.</summary>
    public bool IsAnyActive => player.IsPotionActive;

    /// <param name="requestId">Id under which the music is kept fast.</param>
    public void Start(int requestId)
    {
        _requestId = requestId;
        _potionParticle = Pool.Take(potionParticlePrefab, player.Character.Object);
        _potionCanvasFX = Pool.Take(potionCanvasFXPrefab);
        SoundManager.Instance.PlaySound(sound);
        player.ActivatePotion();
        SoundManager.Instance.MusicPitchEffect.activationHandler.RequestActivation(requestId);
        cameraZoomer.ActivateDutch();
    }

    public void Stop()
    {
        if (_potionParticle) _potionParticle.DeactivatePotionParticle();
        if (_potionCanvasFX) _potionCanvasFX.Hide();
        cameraZoomer.DeactivateDutch();
        player.DeactivatePotion();
        SoundManager.Instance.MusicPitchEffect.activationHandler.ReleaseActivationRequest(_requestId);
    }
}
