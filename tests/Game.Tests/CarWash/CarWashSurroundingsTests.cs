/*
 * Takes the player into the car wash and checks what surrounds the work there: the camera view,
 * music and street noise, and the ring of collected money. The tests first enter through inherited
 * helpers, then let the game world run and read live scene objects. Sounds are recognised by their
 * clip from the sound table, or by counting starts on the silent device.
 */
using CurrencyStorage = PlovikStudio.ArcadeIdleSystem.Storages.CarwashStorages.CurrencyStorage;

namespace Quenvar.Tests;

/// <summary>Camera and music of the car wash, which are its own.</summary>
public sealed class CarWashSurroundingsTests : CarWashRun
{
    [Fact]
    public void After_a_visit_the_camera_sees_other_places_as_before()
    {
        Start();
        WaitForGame();
        var before = ReadView();
        Visit(SceneType.Carwash);
        Assert.NotEqual(before, ReadView());
        Visit(SceneType.Laundry);
        Assert.Equal(before, ReadView());

        static (float FieldOfView, float Distance, Vector3 Angles) ReadView()
        {
            var shot = GameManager.Instance.cameraHandler.MainVCam;
            return (shot.FieldOfViewDegrees, shot.Distance, shot.Object.EulerAngles);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Music_and_street_are_heard_for_as_long_as_the_player_stays(bool isMusic)
    {
        Enter(frameSeconds: LongFrameSeconds);
        var clip = isMusic ? SoundTable.FindMusic("CarWash") : SoundTable.FindLoop("street");
        var source = Scenes.FindAll<SoundSource>().Find(source => source.Clip == clip)!;
        // Five seconds beyond the clip's own length, so a source that plays once and stops would
        // be caught.
        World.Run(clip!.Seconds + 5);
        Assert.True(source.IsPlaying);
    }

    [Fact]
    public void The_register_rings_once_a_second_however_much_money_is_picked_up()
    {
        EnterYard();
        var spots = Scenes.FindAll<CurrencyStorage>(includesInactive: false);
        int Count() => ((SilentSoundDevice)Audio.Device).CountStarts("CarpetCash");
        int before = Count();
        foreach (var spot in spots)
        {
            spot.AddMoneyOnInstant(1);
            StandOn(spot);
            World.Run(0.2f);
            // Money must be on its way or already gone, or silence would prove nothing.
            Assert.True(spot.isCollecting || spot.moneyAmount == 0);
        }
        // A single spot could ring only once anyway.
        Assert.True(spots.Count > 1);
        Assert.Equal(before + 1, Count());
    }
}
