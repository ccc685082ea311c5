namespace _Game.Scripts.Scripts_Glimrod;

/// <summary>
/// One icon that flies from where money was earned to its counter and pays its share there.
/// Made and started by a currency floater, on whose canvas its curve lies, in pixels.
/// </summary>
public sealed class FloaterCurrency : Component
{
    const float ScatterScale = 1.5f;

    /// <summary>Carries the icon along the three points below.</summary>
    public SplineFollower _splineController = null!;

    public SceneObject startPoint = null!, halfPoint = null!, endPoint = null!;
    public UiImage picture = null!;
    public Currency currency = null!;

    /// <summary>How far the way bends aside, and how fast the icon flies in its first and second half; in units of the interface.</summary>
    public float halfPointDistance = 120, firstSpeed = 900, secondSpeed = 1800;

    int _amount;

    /// <summary>Raised with the amount when the icon has arrived; whoever made the icon pays.</summary>
    public event Action<int>? onArrive;

    /// <summary>Sends the icon off from a place on the screen.</summary>
    public void Init(Vector3 position, int value)
    {
        FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
        _amount = value;
        startPoint.Position = position;
        var aside = GameRandom.Cosmetic.InUnitCircle() * (halfPointDistance * ScatterScale * Screen.Scale);
        halfPoint.Position = new(position.X + aside.X, position.Y + aside.Y, 0);
        endPoint.Position = GetTarget(currency);
        _splineController.Distance = 0;
        ChangeSpeed(firstSpeed);
    }

    /// <summary>Where the icon of a currency's counter is; without one, the place where this icon set out.</summary>
    public Vector3 GetTarget(Currency target)
    {
        var counters = CurrencyUIController.Instance;
        return counters && counters.currencyPoints.TryGetValue(target, out var point) && point ? point.Position : startPoint.Position;
    }

    public void ChangeSpeed(float speed) => _splineController.Speed = speed * Screen.Scale;

    /// <summary>Puts the menu's scratch rectangle on the canvas point of a place in the world.</summary>
    public static UiRect CalculateUIMoneyTransform(Vector3 worldPosition)
    {
        var sample = MenuManager.Instance.sampleRectTrans;
        sample.AnchoredPosition = sample.Canvas!.FromWorld(worldPosition);
        return sample;
    }

    public void OnHalfComplete() => ChangeSpeed(secondSpeed);

    public void OnMoveComplete()
    {
        onArrive.Raise(_amount);
        Scenes.Destroy(Object);
    }

    protected override void OnCreate()
    {
        picture.Picture = currency.icon;
        _splineController.OnPointPassed += move =>
        {
            if (move.Point == halfPoint) OnHalfComplete();
        };
        _splineController.OnEndReached += _ => OnMoveComplete();
    }
}
