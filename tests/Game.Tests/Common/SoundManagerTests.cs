namespace Quenvar.Tests;

public sealed class SoundManagerTests : GameRun
{
    const string Foam = "couch_foaming_machine", Water = "couch_watering_machine", Counter = "money_spend";

    static SoundManager Sounds => SoundManager.Instance;

    static (float Ambient, float Effects, float Sad) GroupDecibels =>
        (Audio.Mixer.Get("AmbientFx"), Audio.Mixer.Get("SoundFx"), Audio.Mixer.Get("SadFx"));

    static IEnumerable<string> HeardLoops => Audio.Playing.Where(voice => voice.Group == SoundGroup.Effects).Select(voice => voice.Clip.Name);

    [Fact]
    public void A_sad_sound_fades_out_all_others_and_ends_when_it_is_stopped()
    {
        StartInLaundry();
        var whine = AddSadSound();
        Sounds.PlaySadFx(whine);
        Assert.Contains(Audio.Playing, voice => voice.Group == SoundGroup.SadEffect);
        World.Run(0.12f);
        Assert.InRange(GroupDecibels.Ambient, -20, -3);
        World.WaitUntil(() => GroupDecibels == (-80, -80, 0), 0.4f);
        Sounds.StopSadFx(whine);
        Assert.DoesNotContain(Audio.Playing, voice => voice.Group == SoundGroup.SadEffect);
        World.WaitUntil(() => GroupDecibels == (0, 0, -80), 0.6f);
    }

    [Fact]
    public void A_sad_scene_that_is_left_gives_the_sound_back()
    {
        StartInLaundry();
        Sounds.PlaySadFx(AddSadSound());
        World.Run(0.1f); // the others begin to fade
        Visit(SceneType.SceneSelection);
        Assert.Equal((0, 0, -80), GroupDecibels);
    }

    [Fact]
    public void Hurried_music_is_as_slow_as_ever_in_the_next_scene()
    {
        StartInLaundry();
        Sounds.MusicPitchEffect.activationHandler.RequestActivation(7);
        Assert.True(Audio.Mixer.Get("MusicPitch") > 1);
        Visit(SceneType.SceneSelection);
        Assert.Equal(1, Audio.Mixer.Get("MusicPitch"));
    }

    [Fact]
    public void After_a_sad_scene_sounds_that_are_switched_off_are_still_off()
    {
        StartInLaundry();
        PersistManager.Instance.SoundsEnabled = false;
        Sounds.PlaySadFx(AddSadSound());
        World.Run(0.1f); // the others begin to fade
        Visit(SceneType.SceneSelection);
        Assert.Equal(AudioMixer.SilentDecibels, GroupDecibels.Effects);
    }

    [Fact]
    public void Music_is_not_hurried_while_somebody_holds_it_back()
    {
        StartInLaundry();
        var hurry = Sounds.MusicPitchEffect.activationHandler;
        hurry.RequestActivation(7);
        hurry.RequestActivationBlock(1);
        Assert.Equal(1, Audio.Mixer.Get("MusicPitch"));
        hurry.ReleaseActivationBlock(1);
        Assert.True(Audio.Mixer.Get("MusicPitch") > 1);
    }

    [Fact]
    public void Each_business_has_its_music()
    {
        StartInLaundry();
        Assert.True(Audio.IsPlaying("Laundry"));
        Visit(SceneType.SceneSelection);
        Assert.True(Audio.IsPlaying("SceneSelection"));
        Assert.False(Audio.IsPlaying("Laundry"));
    }

    [Fact]
    public void While_sound_is_off_nothing_is_heard()
    {
        StartInLaundry();
        Sounds.PlayLoopingSound(Foam);
        PersistManager.Instance.SoundsEnabled = false;
        Sounds.PlaySound(SoundType.Click);
        Sounds.PlayLoopingSound(Counter);
        Assert.Empty(HeardLoops);
        Assert.Equal(AudioMixer.SilentDecibels, GroupDecibels.Effects);
    }

    [Fact]
    public void What_still_goes_on_is_heard_when_sound_is_switched_on()
    {
        StartInLaundry();
        Sounds.PlayLoopingSound(Foam);
        PersistManager.Instance.SoundsEnabled = false;
        Sounds.PlayLoopingSound(Counter);
        Sounds.PlayLoopingSound(Water);
        Sounds.StopLoopingSound(Water);
        PersistManager.Instance.SoundsEnabled = true;
        Assert.Equal(0, GroupDecibels.Effects);
        Assert.Equal([Foam, Counter], HeardLoops);
    }

    [Fact]
    public void What_has_ended_stays_silent_when_sound_is_switched_off_and_on()
    {
        StartInLaundry();
        Sounds.PlayLoopingSound(Foam);
        Sounds.PlayLoopingSound(Counter);
        Sounds.StopLoopingSound(Counter);
        PersistManager.Instance.SoundsEnabled = false;
        PersistManager.Instance.SoundsEnabled = true;
        Assert.Equal([Foam], HeardLoops);
    }

    [Fact]
    public void A_machine_is_as_loud_as_it_is_asked_to_be()
    {
        StartInLaundry();
        Assert.Equal(MeasureFoam(1) / 2, MeasureFoam(0.5f), 0.001f);

        static float MeasureFoam(float volume)
        {
            Sounds.PlayLoopingSound(Foam, volume);
            return Audio.Playing.Single(voice => voice.Clip.Name == Foam).Gain;
        }
    }

    [Fact]
    public void A_press_clicks()
    {
        StartAndWalk();
        FeedbackManager.Instance.PlaySound();
        World.Step();
        var click = Sounds.soundSettings.sounds.Find(sound => sound.soundType == SoundType.Click)!.sourceClip;
        Assert.True(Audio.Playing.Single(voice => voice.Clip == click).Gain > 0);
    }

    [Fact]
    public void Sounds_and_music_that_are_switched_off_are_still_off_the_next_day()
    {
        StartAndWalk();
        PersistManager.Instance.SoundsEnabled = PersistManager.Instance.MusicEnabled = false;
        RestartAndWalk();
        Assert.Equal((AudioMixer.SilentDecibels, AudioMixer.SilentDecibels), (GroupDecibels.Effects, Audio.Mixer.Get(MusicManager.MusicEnabledKey)));
    }

    [Fact]
    public void The_dearer_a_purchase_the_richer_its_sound()
    {
        StartAndWalk();
        var heard = new List<string>();
        foreach (int price in new[] { 1, 100, 500, int.MaxValue })
        {
            BusinessPurchases.Announce(price);
            heard.Add(Audio.Playing[^1].Clip.Name);
        }
        Assert.Equal(["SmallJoy", "Joy", "BigJoy", "GreatJoy"], heard);
    }

    [Fact]
    public void Windows_and_doors_are_heard_but_not_those_that_close_at_their_creation()
    {
        StartAndWalk();
        Assert.True(Audio.IsPlaying("DoorOpen"));
        Assert.False(Audio.IsPlaying("PopupClose"));
        MenuManager.Instance.ClaimPopup.Show();
        Assert.True(Audio.IsPlaying("PopupOpen"));
        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        Assert.True(Audio.IsPlaying("DoorClose"));
    }

    static SoundSource AddSadSound() => GameManager.Instance.Object.Add<SoundSource>(source =>
    {
        source.Clip = Sounds.soundSettings.loopingSounds[0].audioClip;
        source.IsLoop = true;
        source.Group = SoundGroup.SadEffect;
    });
}
