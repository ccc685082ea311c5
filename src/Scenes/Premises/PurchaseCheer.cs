namespace Quenvar.Places;

/// <summary>
/// Dust and confetti for what is bought; the dearer, the more. One serves a whole business and hears of every purchase by itself. It waits until
/// no window hides the place any more, and then celebrates all that was bought there at once.
/// </summary>
sealed class PurchaseCheer : Component
{
    /// <summary>Seconds until the first volley, as things come out of the ground a moment after they are paid, and between two volleys.</summary>
    const float Delay = 0.35f, BetweenVolleys = 0.28f;

    /// <summary>Price up to which there is one volley, how many times dearer each further one is, and how many there are at most.</summary>
    const float Cheap = 40, Dearer = 4, MostVolleys = 4;

    /// <summary>
    /// Distance from the player up to which a purchase is celebrated on the spot. Farther away it may be out of sight: then the player is celebrated
    /// himself.
    /// </summary>
    const float Near = 6;

    static readonly ParticleLook
        Confetti = new(Spark.Confetti)
        {
            Colours = [0xFF5C95, 0xFFC21F, 0x3FB4F5, 0x45C46B, 0x8E6BE8, 0xFF7A5C], Size = 0.52f, EndSize = 0.42f, Life = 1.9f, Speed = 8,
            Scatter = 3.8f, Radius = 0.6f, Gravity = 11, Spin = 2,
        },
        Dust = ParticleLooks.Dust with { Colour = 0xFFFFFF, Size = 0.3f, EndSize = 0.85f, Life = 0.6f, Speed = 0.3f, Scatter = 4, Radius = 0.9f };

    ParticleBurst _confetti = null!, _dust = null!;
    SceneObject? _place;
    float _spent, _wait;
    int _volleys;

    public static void Add(SceneObject business) => business.Marker("Purchase cheer", Vector3.Zero).Add<PurchaseCheer>(cheer =>
    {
        cheer._dust = cheer.Object.Marker("Dust", new(0, 0.3f, 0)).AddBurst(Dust, 24);
        cheer._confetti = cheer.Object.Marker("Confetti", Vector3.UnitY).AddBurst(Confetti, 60);
    });

    protected override void OnEnable() => PurchaseEvents.onBought += Note;

    protected override void OnDisable() => PurchaseEvents.onBought -= Note;

    protected override void OnFrame()
    {
        if (_spent > 0 && !TopSheet.IsAnyOpen) Begin();
        if (_volleys == 0 || (_wait -= Clock.Delta) > 0) return;
        _wait = BetweenVolleys;
        _volleys--;
        _confetti.Play();
    }

    void Note(int price, SceneObject? place)
    {
        _spent += MathF.Max(price, Cheap);
        if (place) _place = place;
    }

    void Begin()
    {
        var player = PlayerCharacter.Current.Position;
        Object.Position = _place && Vector3.Distance(_place.Position, player) < Near ? _place.Position : player;
        _volleys = 1 + (int)Math.Clamp(MathF.Log(_spent / Cheap, Dearer), 0, MostVolleys - 1);
        _wait = Delay;
        _spent = 0;
        _place = null;
        CoroutineExecuter.InvokeDelayed(this, Delay, _dust.Play);
    }
}
