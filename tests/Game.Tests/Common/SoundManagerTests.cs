namespace Quenvar.Tests;

public sealed class SoundManagerTests : GameRun
{
    static SoundManager Sounds => SoundManager.Instance;

    static (float Ambient, float Effects, float Sad) GroupDecibels =>
        (Audio.Mixer.Get("AmbientFx"), Audio.Mixer.Get("SoundFx"), Audio.Mixer.Get("SadFx"));

    [Fact]
    public void A_sad_scene_that_is_left_gives_the_sound_back()
    {
        StartInLaundry();
        Assert.True(Audio.IsPlaying("Laundry"));
        var whine = GameManager.Instance.Object.Add<SoundSource>(source =>
        {
            source.Clip = Sounds.soundSettings.loopingSounds[0].audioClip;
            source.IsLoop = true;
            source.Group = SoundGroup.SadEffect;
        });
        Sounds.PlaySadFx(whine);
        Assert.Contains(Audio.Playing, voice => voice.Group == SoundGroup.SadEffect);
        World.Run(0.12f);
        Assert.InRange(GroupDecibels.Ambient, -20, -3);
        World.WaitUntil(() => GroupDecibels == (-80, -80, 0), 0.4f);

        Sounds.StopSadFx(whine);
        Assert.DoesNotContain(Audio.Playing, voice => voice.Group == SoundGroup.SadEffect);
        Sounds.PlaySadFx(whine);
        Sounds.MusicPitchEffect.activationHandler.RequestActivation(7);
        Assert.True(Audio.Mixer.Get("MusicPitch") > 1);
        World.Run(0.1f);
        SceneManager.Instance.ChangeScene(SceneType.SceneSelection);
        World.WaitUntil(() => SceneEvents.Contains("loaded SceneSelection"), 10);
        Assert.Equal((0, 0, -80), GroupDecibels);
        Assert.Equal(1, Audio.Mixer.Get("MusicPitch"));
        Assert.True(Audio.IsPlaying("SceneSelection"));
        Assert.False(Audio.IsPlaying("Laundry"));
    }

    [Fact]
    public void Loops_wait_while_sound_is_off()
    {
        StartInLaundry();
        Sounds.PlayLoopingSound("couch_foaming_machine");
        PersistManager.Instance.SoundsEnabled = false;
        Sounds.PlaySound(SoundType.Click);
        Sounds.PlayLoopingSound("money_spend");
        Sounds.PlayLoopingSound("couch_watering_machine");
        Sounds.StopLoopingSound("couch_watering_machine");
        Assert.DoesNotContain(Audio.Playing, voice => voice.Group == SoundGroup.Effects);
        Assert.Equal(AudioMixer.SilentDecibels, GroupDecibels.Effects);

        PersistManager.Instance.SoundsEnabled = true;
        Assert.Equal(0, GroupDecibels.Effects);
        Assert.Equal(["couch_foaming_machine", "money_spend"],
            Audio.Playing.Where(voice => voice.Group == SoundGroup.Effects).Select(voice => voice.Clip.Name));

        Sounds.StopLoopingSound("money_spend");
        PersistManager.Instance.SoundsEnabled = false;
        PersistManager.Instance.SoundsEnabled = true;
        Assert.Equal("couch_foaming_machine", Assert.Single(Audio.Playing, voice => voice.Group == SoundGroup.Effects).Clip.Name);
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
}
