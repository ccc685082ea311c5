/*
 * Lists the game's clips in three tables, for effects, loops and music, and finds them by name. An
 * entry holds a recipe, not samples: MakeSound and MakeLoop wrap theirs through MakeClip, which
 * runs it on a new tape and hands that to Mastering, while MakeTune leaves the work to SongPlayer.
 * All of them go through SoundCache, so a recipe runs when no kept file can be opened. Prepare
 * chooses the cache folder and then asks for the waves ahead of time on a worker thread.
 */
using static Quenvar.Art.Instruments;

namespace Quenvar.Art;

/// <summary>Every sound of the game: its name, length in seconds, volume beside the others, and how it is made.</summary>
public static class SoundTable
{
    /// <summary>Sounds that play once. Those that the game chooses by type carry the type's name.</summary>
    public static readonly SoundClip[] Sounds =
    [
        // Hands and buttons
        MakeSound("Pop", 0.14f, 0.32f, tape => SoundEffects.AddPlop(tape, 330)),
        MakeSound("Click", 0.12f, 0.54f, tape => SoundEffects.AddTap(tape, "g4")),
        MakeSound("Tick", 0.08f, 0.26f, tape => SoundEffects.AddTap(tape, "c5")),
        MakeSound("ButtonClick", 0.12f, 0.54f, tape => SoundEffects.AddTap(tape, "e4")),
        MakeSound("ShopButtonClick", 0.55f, 0.54f, tape => tape.Run(Marimba, "e4 b4", 0, 0.06f)),
        MakeSound("CloseButton", 0.55f, 0.49f, tape => tape.Run(Marimba, "b4 e4", 0, 0.06f)),
        MakeSound("PopupOpen", 0.6f, 0.46f, tape => tape.Hiss(0, 0.25f, 500, 1600, 0.3f, 0.5f).Run(Kalimba, "g4 c5", 0.05f, 0.07f, 0.6f)),
        MakeSound("PopupClose", 0.55f, 0.41f, tape => tape.Hiss(0, 0.22f, 1500, 450, 0.3f, 0.3f).Run(Kalimba, "c5 g4", 0, 0.07f, 0.6f)),
        MakeSound("DoorOpen", 0.55f, 0.43f, tape => tape.Hiss(0, 0.4f, 300, 800, 0.5f, 0.4f).Run(Kalimba, "e5 g5", 0.05f, 0.1f, 0.4f)),
        MakeSound("DoorClose", 0.45f, 0.43f, tape => tape.Hiss(0, 0.3f, 800, 300, 0.5f, 0.4f).Glide(0.25f, 0.14f, 190, 90, 0.4f)),

        // Money
        MakeSound("Money", 0.6f, 0.41f, tape => tape.Run(Bell, "g5 c6", 0, 0.06f, 0.6f)),
        MakeSound("CustomerPays", 0.4f, 0.2f, tape => tape.Run(Kalimba, "g5 c6", 0, 0.05f, 0.6f)),
        MakeSound("ButtonBuy", 0.8f, 0.46f, tape => tape.Run(Marimba, "c5 g5", 0, 0.08f, 0.8f).Coins(0.12f, 4, 0.2f)),
        MakeSound("CarpetCash", 1.2f, 0.57f, SoundEffects.AddCashRegister),
        MakeSound("KeyCollect", 0.9f, 0.51f, tape => tape.Coins(0, 3, 0.3f).Run(Kalimba, "e5 g5 c6", 0.1f, 0.08f, 0.6f)),

        // What is bought, by how dear it was
        MakeSound("SmallJoy", 1, 0.4f, tape => SoundEffects.AddJoy(tape, 0)),
        MakeSound("Joy", 1.4f, 0.42f, tape => SoundEffects.AddJoy(tape, 1)),
        MakeSound("BigJoy", 1.9f, 0.42f, tape => SoundEffects.AddJoy(tape, 2)),
        MakeSound("GreatJoy", 2.6f, 0.54f, tape => SoundEffects.AddJoy(tape, 3)),

        // Good news and bad
        MakeSound("EarnReward", 1.5f, 0.59f, tape => tape.Run(Kalimba, "c5 e5 g5 b5 c6", 0, 0.075f, 0.6f).Run(Marimba, "c4 g4 c5", 0, 0.15f, 0.5f)),
        MakeSound("ZoneUnlock", 1.7f, 0.59f, SoundEffects.AddFanfare),
        MakeSound("MakeAvailable", 1, 0.54f, tape => tape.Hiss(0, 0.3f, 500, 1800, 0.2f, 0.6f).Run(Kalimba, "d5 a5", 0.1f, 0.11f, 0.7f)),
        MakeSound("CarpetUpgrade", 1.2f, 0.56f, tape => tape.Run(Marimba, "c4 e4 g4 c5 e5", 0, 0.06f, 0.7f).AddNote(Bell, "g5", 0.3f, 0.4f)),
        MakeSound("CleaningComplete", 1.4f, 0.57f, tape => tape.Run(Bell, "d5 g5 a5 d6", 0, 0.07f, 0.45f).Hiss(0.1f, 0.5f, 2200, 4500, 0.08f, 0.4f)),
        MakeSound("WorkerFit", 0.8f, 0.57f, tape => tape.Hiss(0, 0.16f, 700, 2200, 0.4f, 0.8f).Run(Marimba, "g4 d5", 0.15f, 0.08f, 0.8f)),

        // Work
        MakeSound("CarpetRoll", 0.6f, 0.49f, tape => tape.Hiss(0, 0.35f, 300, 900, 1, 0.5f).Hiss(0.2f, 0.36f, 700, 260, 0.8f, 0.3f)),
        MakeSound("VacuumPop", 0.25f, 0.49f, tape => tape.Hiss(0, 0.12f, 500, 1600, 0.4f, 0.8f).Glide(0.09f, 0.12f, 260, 640)),
        MakeSound("Slap", 0.2f, 0.54f, tape => tape.Hiss(0, 0.09f, 1500, 700, 1, 0.02f).Glide(0, 0.12f, 240, 110, 0.5f)),
        MakeSound("TyreOff", 0.7f, 0.27f, tape => tape.Ratchet(0, 0.4f).Glide(0.42f, 0.16f, 150, 330, 0.9f, 0.01f)),
        MakeSound("TyreOn", 0.75f, 0.27f, tape => tape.Glide(0, 0.18f, 200, 85).Hiss(0, 0.06f, 700, 400, 0.5f).Ratchet(0.22f, 0.4f)),
        MakeSound("MachineBroken", 1.7f, 0.54f, MachineSounds.AddBreakdown),
        MakeSound("MachineRepaired", 1.2f, 0.54f, tape => tape.Clank(0, 0.7f).Clank(0.16f, 0.7f).Run(Marimba, "c5 e5 g5", 0.36f, 0.08f, 0.8f)),
        MakeSound("ToiletFlush", 2.8f, 0.12f, SoundEffects.AddFlush),
        MakeSound("BubblePop1", 0.13f, 0.3f, tape => SoundEffects.AddPlop(tape, 420)),
        MakeSound("BubblePop2", 0.13f, 0.3f, tape => SoundEffects.AddPlop(tape, 500)),
        MakeSound("BubblePop3", 0.13f, 0.3f, tape => SoundEffects.AddPlop(tape, 590)),

        // Visitors and offers
        MakeSound("CarHorn1", 0.75f, 0.57f, tape => SoundEffects.AddHorn(tape, "f4", "a4", 0.12f, 0.3f)),
        MakeSound("CarHorn2", 0.6f, 0.57f, tape => SoundEffects.AddHorn(tape, "c4", "e4", 0.4f)),
        MakeSound("EngineRev", 1, 0.49f, tape => tape.Voice(0, 0.4f, 55, 150, Vowel.U, Vowel.A).Voice(0.3f, 0.7f, 150, 60, Vowel.A, Vowel.U)),
        MakeSound("BarrierOpen", 1.1f, 0.14f,
            tape => tape.Voice(0, 0.5f, 110, 190, Vowel.U, Vowel.I, 0.4f).Run(Kalimba, "c5 g5", 0.42f, 0.08f, 0.7f)),
        MakeSound("BarrierClose", 0.7f, 0.14f, tape => tape.Voice(0, 0.5f, 190, 110, Vowel.I, Vowel.U, 0.4f).Glide(0.45f, 0.14f, 260, 130, 0.8f)),
        MakeSound("DogWhine", 1.8f, 0.49f, VoiceSounds.AddWhine),
        MakeSound("RoyalIntroduction", 2.4f, 0.57f, SoundEffects.AddRoyalFanfare),
        MakeSound("King", 1.1f, 0.54f, tape => tape.Run(Brass, "c4 g4", 0, 0.2f, 0.4f, 0.16f).AddNote(Brass, "c5", 0.4f, 0.4f, 0.5f)
            .AddNote(Brass, "e4", 0.4f, 0.3f, 0.5f)),
        MakeSound("Halloween", 1.9f, 0.51f, tape => tape.Run(Bell, "a4 c5 e5 g#5", 0, 0.16f, 0.5f).Glide(0.4f, 1.3f, 440, 330, 0.3f, 0.4f)),
        MakeSound("PotionPopup", 1.2f, 0.54f, tape => tape.Glide(0, 0.1f, 260, 520, 0.6f).Glide(0.12f, 0.1f, 330, 660, 0.6f)
            .Run(Kalimba, "e5 g5 b5", 0.25f, 0.09f, 0.6f)),
        MakeSound("PotionDrink", 1.7f, 0.54f, tape => tape.Glide(0, 0.12f, 230, 430, 1, 0.02f).Glide(0.19f, 0.12f, 260, 490, 1, 0.02f)
            .Glide(0.38f, 0.14f, 300, 600, 1, 0.02f).Magic(0.5f, 0.4f)),
        MakeSound("SuperCleanerPopup", 1.2f, 0.54f,
            tape => tape.Hiss(0, 0.4f, 400, 2200, 0.35f, 0.7f).Run(Marimba, "c5 g5 e5 c6", 0.2f, 0.08f, 0.7f)),
        MakeSound("DoubleIncomePopup", 1.2f, 0.54f, tape => tape.Run(Kalimba, "c5 c5 g5 g5", 0, 0.1f, 0.6f).Coins(0.35f, 5, 0.2f)),
        MakeSound("DronePopup", 1.2f, 0.51f, tape => tape.AddNote(Clarinet, "c4", 0, 0.25f, 0.3f).AddNote(Clarinet, "g4", 0.18f, 0.25f, 0.3f)
            .Run(Kalimba, "g5 c6", 0.45f, 0.09f, 0.6f)),
        MakeSound("MoneyCasePopup", 1.2f, 0.54f, tape => tape.Glide(0, 0.14f, 170, 80, 0.9f).Hiss(0, 0.05f, 1200, 800, 0.4f)
            .Run(Marimba, "e5 g5", 0.14f, 0.09f, 0.6f).Coins(0.3f, 5, 0.2f)),
        MakeSound("WorkerPopup", 0.9f, 0.51f, tape => tape.AddNote(Ocarina, "e5", 0, 0.5f, 0.1f).AddNote(Ocarina, "a5", 0.16f, 0.5f, 0.25f)
            .AddNote(Marimba, "a4", 0.16f, 0.5f)),
        MakeSound("WorkerHelloFemale", 0.55f, 0.51f, tape => VoiceSounds.AddHello(tape, 270)),
        MakeSound("WcHello", 0.55f, 0.51f, tape => VoiceSounds.AddHello(tape, 165)),
        MakeSound("SelfHello", 0.55f, 0.51f, tape => VoiceSounds.AddHello(tape, 215)),
    ];

    /// <summary>Sounds that run until they are stopped, by the key that starts them.</summary>
    public static readonly SoundClip[] Loops =
    [
        MakeLoop("money_spend", 0.64f, 0.27f, SoundEffects.AddCoinCounting),
        MakeLoop("couch_watering_machine", 3, 0.22f, tape => tape.Rush(1500, 0.6f).Rush(600, 0.6f).Hum(95, 0.12f)),
        MakeLoop("couch_foaming_machine", 3, 0.26f, tape => tape.Rush(800, 0.35f).Hum(80, 0.12f).Bubbling(40, 350, 0.35f)),
        MakeLoop("washing_machine", 4, 0.2f, MachineSounds.AddWashing),

        // The carpet shop's tools
        MakeLoop("carpet_foamer", 3, 0.25f, tape => tape.Rush(1000, 0.3f).Purr(70, 280, 0.05f, 12, 0.3f).Bubbling(50, 420, 0.35f)),
        MakeLoop("carpet_water", 3, 0.18f, tape => tape.Rush(1500, 0.6f).Rush(600, 0.6f).Purr(90, 360, 0.04f)),
        MakeLoop("carpet_vacuum", 2, 0.2f, tape => tape.Purr(118, 650, 0.12f, 2, 0.15f).Rush(1300, 0.5f).Rush(2600, 0.2f)),
        MakeLoop("carpet_sprayer", 1.2f, 0.22f, tape => tape.Hiss(0, 0.45f, 1500, 1000, 1, 0.2f, 1).Hiss(0.6f, 0.45f, 1600, 1100, 1, 0.2f, 1)),
        MakeLoop("carpet_repair", 0.8f, 0.3f, MachineSounds.AddSewing),
        MakeLoop("carpet_brush", 1.1f, 0.26f, tape => tape.Hiss(0, 0.45f, 900, 1700, 1, 0.5f, 1.2f).Hiss(0.55f, 0.45f, 1700, 900, 0.9f, 0.5f, 1.2f)),

        // The car wash
        MakeLoop("car_foam", 3, 0.16f, tape => tape.Rush(1600, 0.35f, 1.3f).Bubbling(45, 380, 0.4f)),
        MakeLoop("car_water", 3, 0.13f, tape => tape.Rush(1700, 0.6f, 1.3f).Rush(700, 0.6f)),
        MakeLoop("car_bubbles", 3, 0.18f, tape => tape.Rush(600, 0.3f).Purr(64, 256, 0.05f, 6).Bubbling(36, 300, 0.5f)),
        MakeLoop("car_hammer", 1, 0.26f, tape => tape.Clank(0, 1).Clank(0.25f, 0.6f).Clank(0.5f, 0.9f)),
        MakeLoop("car_wrench", 1.2f, 0.24f, tape => tape.Ratchet(0, 0.35f).Ratchet(0.6f, 0.35f)),
        MakeLoop("car_paint", 2, 0.12f, tape => tape.Rush(1300, 0.5f).Rush(600, 0.5f).Hum(140, 0.05f, 10)),
        MakeLoop("drone", 2, 0.17f, tape => tape.Purr(176, 520, 0.1f, 24, 0.3f).Purr(183, 560, 0.1f).Rush(1800, 0.08f)),
        MakeLoop("street", 8, 0.1f, tape => tape.Rush(260, 1, 1.4f).Hiss(2, 4, 350, 300, 0.8f, 0.5f)),
    ];

    /// <summary>Music by the name of its type, then what scenes choose themselves.</summary>
    public static readonly SoundClip[] Music =
    [
        MakeTune("Laundry", LaundryMusic.Song),
        MakeTune("Carpet", CarpetMusic.Song),
        MakeTune("Wardrobe", WardrobeMusic.Song),
        MakeTune("SceneSelection", TownMusic.Song),
        MakeTune("Barbie", PinkMusic.Song),
        MakeTune("Halloween", HalloweenMusic.Song),
        MakeTune("CarWash", CarWashMusic.Song),
        MakeTune("Club", ClubMusic.Song),
        MakeTune("Rain", RainMusic.Song),
    ];

    /// <summary>Null for a name that has no sound, which a <see cref="SoundSource"/> plays as silence.</summary>
    public static SoundClip? FindSound(string name) => Array.Find(Sounds, clip => clip.Name == name);

    /// <summary>
    /// Compares the key exactly, capitals included, and gives null when nothing matches. If two
    /// loops had the same key, the first in the table would hide the other.
    /// </summary>
    public static SoundClip? FindLoop(string key) => Array.Find(Loops, clip => clip.Name == key);

    /// <summary>
    /// Looks through the music alone, which matters because a name may stand in more than one
    /// table: "Halloween" is both a short sound and a tune.
    /// </summary>
    public static SoundClip? FindMusic(string name) => Array.Find(Music, clip => clip.Name == name);

    /// <summary>
    /// Makes the sounds on a worker thread, effects first, then the tune of the first scene, and keeps them in the folder for the next start.
    /// Other music is made when it is first played.
    /// </summary>
    public static Task Prepare(string folder)
    {
        // Must come before the worker starts, as FindOrMake looks at the folder for each sound and
        // would make it without keeping it if none were set. The clearing of other builds' files
        // happens on the caller's thread. If the folder can't be used, a warning is logged and the
        // sounds are still made.
        SoundCache.UseFolder(folder);
        // The task ends when the effects, the loops and one tune are ready. If a recipe throws,
        // for example over a misspelt note, the clips after it are not prepared and the exception
        // stays in the returned task, where the caller sees it by awaiting.
        return Task.Run(() =>
        {
            // Reading Wave is what has the sound made or opened; the value itself isn't needed
            // here. The clips are taken one after the other in the order of the table, so those
            // further up are ready sooner.
            foreach (var clip in Sounds) _ = clip.Wave;
            // The loops run for up to eight seconds each and come after the short effects, which
            // therefore don't have to wait for them.
            foreach (var clip in Loops) _ = clip.Wave;
            // Takes the tune by its place, so the entry at the top of Music, now "Laundry", is the
            // one made ahead. Putting another tune above it changes which one that is. It comes
            // last because a whole song is far longer than the effects, and they would be held up
            // by it.
            _ = Music[0].Wave;
        });
    }

    /// <summary>
    /// The seconds are the length of the tape, so a recipe has to leave room for its last note to
    /// fade. "RoyalIntroduction" has 2.4 seconds, and its closing chord starts at 1.32 and is held
    /// for 0.75, which leaves about a third of a second after it.
    /// </summary>
    static SoundClip MakeSound(string name, float seconds, float volume, Action<Tape> recipe) =>
        MakeClip("sound", name, seconds, volume, recipe, isLoop: false);

    /// <summary>
    /// The length is part of the rhythm here, since the end is followed by the beginning.
    /// "carpet_brush" lasts 1.1 seconds with strokes at 0 and 0.55, so the strokes stay even across
    /// the seam. Recipes that write their times as numbers must be changed along with the length,
    /// while those that reckon with tape.Seconds, such as AddCoinCounting and Bubbling, follow by
    /// themselves.
    /// </summary>
    static SoundClip MakeLoop(string key, float seconds, float volume, Action<Tape> recipe) =>
        MakeClip("loop", key, seconds, volume, recipe, isLoop: true);

    /// <summary>
    /// Two functions lie inside each other: the outer one is for the clip to call when it needs its
    /// wave, the inner one for the cache when it has no file to open. The kind goes into the file
    /// name, which keeps "sound-Halloween" apart from "music-Halloween". Within one kind a name
    /// must be unique, or two clips would share a file and the second would play the sound of the
    /// first. It must also be fit for a file name.
    /// </summary>
    static SoundClip MakeClip(string kind, string name, float seconds, float volume, Action<Tape> recipe, bool isLoop) =>
        new(name, seconds, () => SoundCache.FindOrMake($"{kind}-{name}", () =>
        {
            // A new tape for each making, so a recipe starts from silence and finds nothing left
            // over from another clip.
            var tape = new Tape(seconds, isLoop);
            // A recipe works by changing the tape it is given. Many of them are chains that return
            // a tape, but an Action drops that result, so a step that returned a new tape without
            // touching this one would not be heard.
            recipe(tape);
            // Finishing waits until the recipe has added everything. The volume goes to the clip
            // and not into these samples, so the kept file doesn't have the clip's loudness worked
            // into it.
            return Mastering.Finish(tape);
        }), volume);

    /// <summary>
    /// The length is reckoned from the bars and the tempo without playing a note: the 24 bars of
    /// RainMusic give 24 * 8 * 30 / 76, about 75.8 seconds. The song is turned into samples when
    /// the wave is asked for, so a miscounted bar in a tune that Prepare leaves out throws at its
    /// first playing and not at the start. Every tune gets the same volume of 0.5; the balance
    /// between instruments belongs in the song itself.
    /// </summary>
    static SoundClip MakeTune(string name, Song song) =>
        new(name, song.Seconds, () => SoundCache.FindOrMake($"music-{name}", () => SongPlayer.MakeWave(song)), 0.5f);
}
