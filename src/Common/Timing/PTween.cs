using PlovikStudio.RunAfter;

namespace _Game.Scripts;

/// <summary>Moves objects to targets that may move themselves. Where either of the two is gone, a move ends without its completion.</summary>
public static class PTween
{
    const float ArrivalDistance = 0.5f, HurrySpeedScale = 10, HurrySeconds = 3, CalmDownSeconds = 1, SeedRange = 1000;

    /// <summary>Lets an object jump to its target along an arc, also across scene changes.</summary>
    public static void DoGlobalJump(SceneObject item, SceneObject target, float seconds, float jumpPower, float offset, Action? onComplete = null) =>
        CoroutineHelper.Current.StartRoutines(StartTween(item, target, seconds, jumpPower, offset, onComplete));

    /// <summary>Leads an object to its target along an arc. It may end a little beside it, as the receiver hides the object.</summary>
    public static IEnumerator StartTween(
        SceneObject item, SceneObject target, float jumpDuration, float jumpPower, float offset, Action? onComplete = null)
    {
        var start = item.Position;
        for (float timer = 0; timer <= jumpDuration;)
        {
            yield return Wait.EndOfFrame;
            if (!item || !target) yield break;
            timer += Clock.Delta;
            item.Position = VectorExtensions.Parabola(start, target.Position.WithAddY(offset), jumpPower, timer / jumpDuration);
        }
        onComplete?.Invoke();
    }

    /// <summary>Lets an object wander towards its target like a leaf in the wind, and hurry once its time is up.</summary>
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
            float time = (float)Clock.GameTime * speed;
            var wind = new Vector3(Noise.At(seed.X, time), Noise.At(seed.Y, time), Noise.At(seed.Z, time)) - new Vector3(0.5f);
            var direction = wind.Normalised();
            direction.Y = MathF.Abs(direction.Y);
            var goal = target.Position + direction * (Noise.At(time, 0) * power);
            item.Position = Vectors.Lerp(item.Position, goal, Clock.Delta * speed);
        }
        if (item && target) onComplete?.Invoke();
    }
}
