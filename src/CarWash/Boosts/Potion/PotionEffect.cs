namespace _Game.Scripts;

/// <summary>
/// What a potion does and how that feels: strength, bubbles behind the feet, a coloured rim round the screen, a swaying camera and hurried music.
/// Each kind of potion has one and starts and stops it.
/// </summary>
public sealed class PotionEffect
{
    public Template<PotionParticle> potionParticlePrefab = null!;
    public Template<PotionCanvasFX> potionCanvasFXPrefab = null!;

    /// <summary>Drinks it.</summary>
    public CarwashPlayerBrain player = null!;

    /// <summary>Of drinking it.</summary>
    public SoundClip? sound;

    PotionParticle? _potionParticle;
    PotionCanvasFX? _potionCanvasFX;
    int _id;

    /// <summary>Some potion works, not only this one.</summary>
    public bool IsAnyActive => player.IsPotionActive;

    static CarwashCameraZoomer CameraZoomer => (CarwashCameraZoomer)CameraHandler.Current.GetSceneCamera(SceneType.Carwash).cameraZoomer;

    /// <param name="id">Of who holds the music's speed.</param>
    public void Start(int id)
    {
        _id = id;
        _potionParticle = Pool.Take(potionParticlePrefab, PlayerMovement.Current.Object);
        _potionCanvasFX = Pool.Take(potionCanvasFXPrefab);
        SoundManager.Instance.PlaySound(sound);
        player.ActivatePotion();
        SoundManager.Instance.MusicPitchEffect.activationHandler.RequestActivation(id);
        CameraZoomer.ActivateDutch();
    }

    public void Stop()
    {
        if (_potionParticle) _potionParticle.DeactivatePotionParticle();
        if (_potionCanvasFX) _potionCanvasFX.Hide();
        CameraZoomer.DeactivateDutch();
        player.DeactivatePotion();
        SoundManager.Instance.MusicPitchEffect.activationHandler.ReleaseActivationRequest(_id);
    }
}

/// <summary>Bubbles that trail whoever has drunk a potion. Lives in the pool; starts when it is taken.</summary>
public sealed class PotionParticle : Component
{
    public ParticleBurst potionParticle = null!, bubbleParticle = null!;

    public void DeactivatePotionParticle() => Pool.Return(this);

    protected override void OnEnable()
    {
        potionParticle.Play();
        bubbleParticle.Play();
    }

    protected override void OnFrame() => bubbleParticle.EmitterVelocity = PlayerMovement.Current.AppliedMovementVector;
}

/// <summary>A coloured rim round the whole screen that swells and shrinks. Lives in the pool; fades in when it is taken.</summary>
public sealed class PotionCanvasFX : Component
{
    const float Seconds = 0.35f, Least = 230, Swell = 100, Period = 2;

    public UiGroup canvasGroup = null!;

    /// <summary>One along each edge, beyond it: only their glow is seen.</summary>
    public UiImage[] edges = [];

    public void Hide()
    {
        Tweens.Kill(canvasGroup);
        canvasGroup.FadeTo(0, Seconds).OnComplete(() => Pool.Return(this));
    }

    protected override void OnEnable() => canvasGroup.FadeTo(1, Seconds).From(0f);

    protected override void OnDisable() => Tweens.Kill(canvasGroup);

    protected override void OnFrame()
    {
        float width = Least + Swell * (1 - MathF.Abs((float)(Clock.GameTime % Period) - 1));
        foreach (var edge in edges) edge.Box = edge.Box!.Value with { Blur = width };
    }
}
