/*
 * Goes through the businesses and the scene selection in one run and checks that the music playing
 * in each is looped.
 */
namespace Quenvar.Tests;

public sealed class MusicTests : GameRun
{
    [Fact]
    public void Each_business_has_music_that_never_ends()
    {
        Start();
        WaitForGame();
        foreach (var business in new[] { SceneType.Laundry, SceneType.Carpet, SceneType.Carwash, SceneType.SceneSelection })
        {
            if (SceneController.activeSceneType != business) Visit(business);
            var music = Audio.Playing.Where(static voice => voice.Group == SoundGroup.Music).ToList();
            // The count is tested too, because TrueForAll also holds for an empty list.
            Assert.True(music.Count > 0 && music.TrueForAll(static voice => voice.IsLoop), $"The music of {business} ends.");
        }
    }
}
