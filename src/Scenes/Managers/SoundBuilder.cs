/*
 * Creates one object each for feedback, sounds and music, purchase sounds and interface sounds,
 * and looks up their clips in SoundTable by name. The names come from enum members or from the
 * lists below, so they must match the table. Music sources are added separately, by AddMusic.
 */
namespace Quenvar.SceneBuilders;

/// <summary>Builds what makes the game heard and felt.</summary>
static class SoundBuilder
{
    /// <summary>
    /// Each name is both the key under which the loop is stored and the name it is looked up by.
    /// </summary>
    static readonly string[] LoopNames = ["money_spend", "couch_watering_machine", "couch_foaming_machine"];

    /// <summary>Sounds for what is bought, the one for the dearest last.</summary>
    static readonly string[] JoyNames = ["SmallJoy", "Joy", "BigJoy", "GreatJoy"];

    public static void Create()
    {
        Scenes.Create("FeedbackManager", build: made => made.Add<FeedbackManager>());
        Scenes.Create("SoundManager", build: made => made.Add<SoundManager>(manager =>
        {
            manager.oneShotSource = made.Add<SoundSource>();
            // An enum member's name is the name of its clip: renaming the member changes what is
            // looked up, and adding one requests another sound.
            manager.soundSettings = new()
            {
                sounds = [.. Enum.GetValues<SoundType>().Select(type => new SoundItem(type, SoundTable.FindSound($"{type}")))],
                musicContainers = [.. Enum.GetValues<MusicTypes>().Select(type => new MusicContainer(type, SoundTable.FindMusic($"{type}")))],
                loopingSounds = [.. LoopNames.Select(key => new SoundSettings.LoopingSound(key, SoundTable.FindLoop(key)))],
            };
        }));
        // Keeps the order of JoyNames, which ranks the clips by price.
        Scenes.Create("PurchaseSounds", build: made => made.Add<PurchaseSounds>(it => it.purchaseClips = [.. JoyNames.Select(SoundTable.FindSound)]));
        Scenes.Create("InterfaceSounds", build: made => made.Add<InterfaceSounds>(sounds =>
        {
            sounds.windowOpens = SoundTable.FindSound("PopupOpen");
            sounds.windowCloses = SoundTable.FindSound("PopupClose");
            sounds.doorsOpen = SoundTable.FindSound("DoorOpen");
            sounds.doorsClose = SoundTable.FindSound("DoorClose");
        }));
    }

    /// <summary>Adds a source for a scene's music, on the scene controller's object.</summary>
    public static SoundSource AddMusic(SceneObject controller) => controller.Add<SoundSource>(source => source.Group = SoundGroup.Music);
}
