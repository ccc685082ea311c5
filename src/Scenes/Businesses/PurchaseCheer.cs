namespace Quenvar.SceneBuilders;

/// <summary>
/// Dust and confetti for what is bought; the dearer, the more. One serves a whole scene and hears of every purchase by itself. It waits until
/// no window hides the place any more, and then celebrates all that was bought there at once.
/// </summary>
sealed class PurchaseCheer : Component
{
    /// <summary>Seconds until the first volley, as things come out of the ground a moment after they are paid, and between two volleys.</summary>
    const float FirstVolleyDelay = 0.35f, VolleyPause = 0.28f;

    /// <summary>Price up to which there is one volley, how many times dearer each further one is, and how many there are at most.</summary>
    const float CheapPrice = 40, PriceStepScale = 4, MaxVolleys = 4;

    /// <summary>
    /// Distance from the player up to which a purchase is celebrated on the spot. Farther away it may be out of sight: then the player is
    /// celebrated himself.
    /// </summary>
    const float NearDistance = 6;

    static readonly ParticleLook
        Confetti = new(ParticleShape.Confetti)
        {
            Colours = [0xFF5C95, Palette.Yellow, Palette.Water, Palette.Green, Palette.Violet, Palette.Dirty], Size = 0.52f, EndSize = 0.42f,
            LifeSeconds = 1.9f, Speed = 8, ScatterSpeed = 3.8f, Radius = 0.6f, Gravity = 11, TurnsPerSecond = 2,
        },
        Dust = ParticleLooks.Dust with
        {
            Colour = Palette.White, Size = 0.3f, EndSize = 0.85f, LifeSeconds = 0.6f, Speed = 0.3f, ScatterSpeed = 4, Radius = 0.9f,
        };

    PlayerMovement _player = null!;
    ParticleEmitter _confetti = null!, _dust = null!;
    SceneObject? _bought;
    float _spentMoney, _waitSeconds;
    int _volleysLeft;

    public static void Add(SceneObject root) => root.AddEmpty("Purchase cheer", Vector3.Zero).Add<PurchaseCheer>(cheer =>
    {
        cheer._player = BusinessBuilder.Shared.playerMovement;
        cheer._dust = cheer.Object.AddEmpty("Dust", new(0, 0.3f, 0)).AddBurst(Dust, 24);
        cheer._confetti = cheer.Object.AddEmpty("Confetti", Vector3.UnitY).AddBurst(Confetti, 60);
    });

    protected override void OnEnable() => BusinessPurchases.onBought += OnBought;

    protected override void OnDisable() => BusinessPurchases.onBought -= OnBought;

    protected override void OnFrame()
    {
        if (_spentMoney > 0 && !StackedSheet.IsAnyOpen) BeginVolleys();
        if (_volleysLeft == 0) return;
        _waitSeconds -= Clock.Delta;
        if (_waitSeconds > 0) return;
        _waitSeconds = VolleyPause;
        _volleysLeft--;
        _confetti.Play();
    }

    void OnBought(int price, SceneObject? bought)
    {
        _spentMoney += MathF.Max(price, CheapPrice);
        if (bought) _bought = bought;
    }

    void BeginVolleys()
    {
        var player = _player.Position;
        bool isSeen = _bought && Vector3.Distance(_bought.Position, player) < NearDistance;
        Object.Position = isSeen ? _bought!.Position : player;
        float extraVolleys = MathF.Log(_spentMoney / CheapPrice, PriceStepScale);
        _volleysLeft = 1 + (int)Math.Clamp(extraVolleys, 0, MaxVolleys - 1);
        _waitSeconds = FirstVolleyDelay;
        _spentMoney = 0;
        _bought = null;
        CoroutineExecuter.InvokeDelayed(this, FirstVolleyDelay, _dust.Play);
    }
}
