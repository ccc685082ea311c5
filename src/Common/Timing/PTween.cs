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
        Vector3 seedX = random.InUnitSphere() * SeedRange, seedY = random.InUnitSphere() * SeedRange, seedZ = random.InUnitSphere() * SeedRange;
        float firstSpeed = speed, firstPower = power, overtimeSeconds = -1;
        while (item && target && (Vector3.Distance(item.Position, target.Position) > ArrivalDistance || seconds > 0))
        {
            yield return Wait.EndOfFrame;
            if (!item || !target) yield break;
            if (seconds > 0) seconds -= Clock.Delta;
            if (seconds <= 0)
            {
                overtimeSeconds = overtimeSeconds < 0 ? 0 : overtimeSeconds + Clock.Delta;
                speed = Numbers.Lerp(firstSpeed, firstSpeed * HurrySpeedScale, Eases.At(Ease.InExpo, MathF.Min(1, overtimeSeconds / HurrySeconds)));
                power = Numbers.Lerp(firstPower, 0, Eases.At(Ease.OutQuad, MathF.Min(1, overtimeSeconds / CalmDownSeconds)));
            }
            float time = (float)Clock.GameTime * speed;
            var direction = new Vector3(Noise.At(seedX.X, time) - 0.5f, Noise.At(seedY.X, time) - 0.5f, Noise.At(seedZ.X, time) - 0.5f).Normalised();
            direction.Y = MathF.Abs(direction.Y);
            var goal = target.Position + direction * (Noise.At(time, 0) * power);
            item.Position = Vectors.Lerp(item.Position, goal, Clock.Delta * speed);
        }
        if (item && target) onComplete?.Invoke();
    }
}
