namespace _Game.Scripts;

/// <summary>
/// Lets money burst out of a window and then fly to its counter, in shares of the same size. Stands beside whoever pays, and is told how much.
/// </summary>
public sealed class UIFloater : Component
{
    public Template<UiImage> sendingObject = null!;

    /// <summary>Where the money sets out, on the screen or in the world.</summary>
    public SceneObject? startPosRec, startPos;

    /// <summary>How many icons fly, and how much money each is worth.</summary>
    public int creatingObjectPerItem = 1, earningValue = 1;

    /// <summary>Seconds from the start of one icon to that of the next.</summary>
    public float delayPerObject;

    /// <summary>How far the icons scatter at first, in units of the interface.</summary>
    public float circleRadius = 10;

    /// <summary>Seconds for which the icons scatter, rest and fly.</summary>
    public float firstDuration = 0.3f, secondDelay = 0.1f, duration = 0.5f;

    public Ease firstEase = Ease.OutQuad, secondEase = Ease.InQuad, scalingEase = Ease.OutQuad;

    /// <summary>Rotation and scale of the icons when they arrive.</summary>
    public Vector3 rotatingVec, scaleVec = Vector3.One;

    /// <summary>Raised when the last icon has arrived.</summary>
    public readonly WiredEvent onMoveComplete = new();

    /// <summary>Sends the money off. The floater of this business's money looks after what is in the air, also when the scene goes.</summary>
    public void SendItem()
    {
        var floater = MenuManager.Instance.GetMoneyFloater(SceneController.activeSceneType);
        floater.Promise(creatingObjectPerItem * earningValue);
        floater.StartRoutine(Send(floater, creatingObjectPerItem, earningValue));
    }

    IEnumerator Send(CurrencyFloater floater, int icons, int value)
    {
        var start = startPos ? CameraRig.WorldToScreen(startPos.Position) with { Z = 0 } : startPosRec!.Position;
        var pause = Wait.RealSeconds(delayPerObject);
        for (int left = icons - 1; left >= 0; left--)
        {
            Send(floater, start, value, isLast: left == 0);
            yield return pause;
        }
    }

    void Send(CurrencyFloater floater, Vector3 start, int value, bool isLast)
    {
        var icon = Pool.Take(sendingObject, floater.Object);
        icon.Picture = floater.currency.icon;
        var flying = icon.Object;
        flying.Position = start;
        flying.LocalScale = Vector3.One;
        flying.LocalRotation = Quaternion.Identity;
        var aside = GameRandom.Cosmetic.InUnitCircle() * (circleRadius * Screen.Scale);
        Tweens.Sequence(flying)
            .Append(flying.MoveTo(start + new Vector3(aside, 0), firstDuration).Ease(firstEase))
            .AppendPause(secondDelay)
            .Append(flying.MoveTo(CurrencyUIController.Instance.currencyPoints[floater.currency].Position, duration).Ease(secondEase))
            .Join(flying.LocalRotateTo(rotatingVec, duration, makesFullTurns: true))
            .Join(flying.ScaleTo(scaleVec, duration).Ease(scalingEase))
            .Call(() =>
            {
                Pool.Return(icon);
                floater.Pay(value);
                FeedbackManager.Instance.GenerateHaptic(HapticType.LightImpact);
                if (isLast) onMoveComplete.Raise();
            });
    }
}
