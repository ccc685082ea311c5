using PlovikStudio.RunAfter;

namespace _Game.Scripts;

/// <summary>Moves objects to targets that may move themselves. Where either of the two is gone, a move ends without its completion.</summary>
public static class PTween
{
    const float ArrivalDistance = 0.5f, HurrySpeedScale = 10, HurrySeconds = 3, CalmDownSeconds = 1, SeedRange = 1000;

    /// <summary>Lets an object jump to a point above its target along an arc, also across scene changes.</summary>
    public static void DoGlobalJump(
        SceneObject item, SceneObject target, float seconds, float jumpHeight, float heightAboveTarget, Action? onComplete = null) =>
        CoroutineHelper.Current.StartRoutines(StartTween(item, target, seconds, jumpHeight, heightAboveTarget, onComplete));

    /// <summary>
    /// Leads an object to a point above its target along an arc. It may end a little beside it, as the receiver hides the object.
    /// </summary>
    public static IEnumerator StartTween(
        SceneObject item, SceneObject target, float seconds, float jumpHeight, float heightAboveTarget, Action? onComplete = null)
    {
        var start = item.Position;
        float passedSeconds = 0;
        while (passedSeconds <= seconds)
        {
            yield return Wait.EndOfFrame;
            if (!item || !target) yield break;
            passedSeconds += Clock.Delta;
            item.Position = VectorExtensions.Parabola(start, target.Position.WithAddY(heightAboveTarget), jumpHeight, passedSeconds / seconds);
        }
        onComplete?.Invoke();
    }

    /// <summary>Lets an object wander towards its target like a leaf in the wind, and hurry once its time is up.</summary>
    /// <param name="item">The object that moves.</param>
    /// <param name="target">Where it ends.</param>
    /// <param name="seconds">Seconds that it wanders at least.</param>
    /// <param name="speed">How fast it flies and the wind turns.</param>
    /// <param name="power">How far the wind drives it from its way.</param>
    /// <param name="onComplete">Called when it has arrived.</param>
    public static IEnumerator StartTweenPerlinMove(
        SceneObject item, SceneObject target, float seconds, float speed, float power, Action? onComplete = null)
    {
        var random = GameRandom.Cosmetic;
        var seed = new Vector3(random.InUnitSphere().X, random.InUnitSphere().X, random.InUnitSphere().X) * SeedRange;
        float leftSeconds = seconds, firstSpeed = speed, firstPower = power;
        float? overtimeSeconds = null;
        while (item && target && (Vector3.Distance(item.Position, target.Position) > ArrivalDistance || leftSeconds > 0))
        {
            yield return Wait.EndOfFrame;
            if (!item || !target) yield break;
            if (leftSeconds > 0) leftSeconds -= Clock.Delta;
            if (leftSeconds <= 0)
            {
                float overtime = overtimeSeconds is { } passed ? passed + Clock.Delta : 0;
                overtimeSeconds = overtime;
                speed = Numbers.Lerp(firstSpeed, firstSpeed * HurrySpeedScale, Eases.At(Ease.InExpo, MathF.Min(1, overtime / HurrySeconds)));
                power = Numbers.Lerp(firstPower, 0, Eases.At(Ease.OutQuad, MathF.Min(1, overtime / CalmDownSeconds)));
            }
            float windTime = (float)Clock.GameTime * speed;
            var wind = new Vector3(Noise.At(seed.X, windTime), Noise.At(seed.Y, windTime), Noise.At(seed.Z, windTime)) - new Vector3(0.5f);
            var direction = wind.Normalised();
            direction.Y = MathF.Abs(direction.Y);
            var goal = target.Position + direction * (Noise.At(windTime, 0) * power);
            item.Position = Vectors.Lerp(item.Position, goal, Clock.Delta * speed);
        }
        if (item && target) onComplete?.Invoke();
    }
}
