namespace Quenvar.World;

/// <summary>What the player hears and feels at each item: a click, the higher the fuller his hands.</summary>
static class StackSound
{
    const float LowestPitch = 0.5f, HighestPitch = 3, HapticAmplitude = 0.25f, HapticFrequency = 0.25f;

    public static void Play(SoundSource source, int count, int capacity)
    {
        if (PersistManager.Instance.SoundsEnabled)
        {
            source.Pitch = ((float)count).Map(0, capacity, LowestPitch, HighestPitch);
            source.PlayOneShot(source.Clip);
        }
        FeedbackManager.Instance.GenerateHaptic(HapticAmplitude, HapticFrequency);
    }
}
