/*
 * Renders a Song to a stereo wave. MakeWave creates a player for one song, whose constructor first
 * spells out the chords of all sections, because a bass note may look ahead into the next one.
 * Then it goes through the sections, laying down the accompaniment and the melodies; these pass
 * through PlayNote or PlayDrum, which make each sound once and keep it, to AddToTapes, which
 * places it in time and between left and right. Mix comes last, since the echo needs the finished
 * tapes. The notes share one row of chances, so changing their order changes the timing and
 * loudness of those that follow.
 */
namespace Quenvar.Art;

/// <summary>Plays a song onto two channels, each note a little differently, like people would.</summary>
sealed class SongPlayer
{
    const float BassVolume = 0.21f, PluckVolume = 0.2f, StrumVolume = 0.23f, SoftStrumVolume = 0.12f;

    /// <summary>Where the accompaniment sits: left of the melody.</summary>
    const float ChordSide = -0.35f;

    readonly Song _song;
    readonly Tape _left, _right;
    /// <summary>
    /// One entry for each eighth of the whole song, so an eighth counted from the beginning of the
    /// song finds its chord directly.
    /// </summary>
    readonly List<Chord> _chords = [];
    /// <summary>
    /// The note is the heard one, after the key shift. Volume, side and delay are no part of the
    /// key, as they are applied when the sound is laid onto the tapes.
    /// </summary>
    readonly Dictionary<(Instrument, int Note, int Eighths), float[]> _notes = [];
    readonly Dictionary<Drum, float[]> _drums = [];

    /// <summary>How each note differs a little from the last.</summary>
    RepeatableRandom _chance = new(1);

    SongPlayer(Song song)
    {
        _song = song;
        _left = new(song.Seconds, isLoop: true);
        _right = new(song.Seconds, isLoop: true);
        foreach (var section in song.Sections)
        {
            foreach (string bar in SplitBars(section.Chords))
            {
                Chord[] chords = [.. bar.Split(' ').Select(Chord.Parse)];
                // Whole-number division shares the bar out among its chords: two chords in eight
                // eighths get 0 to 3 and 4 to 7, three get 3, 3 and 2.
                for (int eighth = 0; eighth < song.EighthsPerBar; eighth++) _chords.Add(chords[eighth * chords.Length / song.EighthsPerBar]);
            }
        }
    }

    public static SoundWave MakeWave(Song song)
    {
        var player = new SongPlayer(song);
        int from = 0;
        foreach (var section in song.Sections)
        {
            // BarCount counts the "|" and adds one, which equals the number of pieces SplitBars
            // returns. So from and to agree with the places in _chords.
            int to = from + section.BarCount * song.EighthsPerBar;
            player.PlayAccompaniment(section.Groove, from, to);
            foreach (var melody in section.Melodies) player.PlayMelody(melody, from, to);
            from = to;
        }
        return player.Mix();
    }

    static string[] SplitBars(string written) => written.Split('|', StringSplitOptions.TrimEntries);

    SoundWave Mix()
    {
        const float echoVolume = 0.26f;
        const int leadSamples = Tape.SampleRate * 3 / 2;
        float[] left = _left.Samples, right = _right.Samples;
        var (leftRoom, rightRoom) = (new Reverb(isRight: false), new Reverb(isRight: true));
        float low = 0;
        // Starts one and a half seconds before the beginning, reading the end of the song: i = -1
        // is the last sample. The song must be at least that long, or the index falls below zero.
        for (int i = -leadSamples; i < left.Length; i++)
        {
            // The end still rings in the room when the beginning comes again.
            int sample = i < 0 ? i + left.Length : i;
            // An echo of the bass would only make it muddy.
            float both = (left[sample] + right[sample]) * 0.5f;
            // This slow average follows the bass, and taking it away leaves what is higher. It
            // runs through the lead-in too, so it has settled by sample 0.
            low += 0.03f * (both - low);
            float leftEcho = leftRoom.Next(both - low), rightEcho = rightRoom.Next(both - low);
            // The lead-in just fills the rooms. Writing here would put an echo on the last
            // samples, which are read again at the end of the loop.
            if (i < 0) continue;
            left[i] += echoVolume * leftEcho;
            right[i] += echoVolume * rightEcho;
        }
        return Mastering.FinishMusic(_left, _right);
    }

    void PlayAccompaniment(Groove groove, int from, int to)
    {
        for (int eighth = from; eighth < to; eighth++)
        {
            char bass = StrokeAt(groove.Bass, eighth - from), strum = StrokeAt(groove.Chords, eighth - from);
            if (bass != '-')
            {
                int heldEighths = CountHeldEighths(groove.Bass, eighth - from);
                // For "<" the chord at the next stroke counts, and the remainder takes the end of
                // the song back to its first chord. A "<" at eighth 14 with the next stroke at 16
                // looks up entry 16.
                int note = bass == '<' ? _chords[(eighth + heldEighths) % _chords.Count].NoteBelowBass : _chords[eighth].GetBassNote(bass);
                // A bass note sounds for four eighths at most, so "1-------" leaves the second
                // half of the bar free.
                PlayNote(groove.BassInstrument, note, eighth, Math.Min(heldEighths, 4), BassVolume, side: 0);
            }
            if (strum != '-') PlayChord(groove, strum, eighth, CountHeldEighths(groove.Chords, eighth - from));
            foreach (var (drum, strokes) in groove.DrumPatterns) PlayDrum(drum, StrokeAt(strokes, eighth - from), eighth);
            // The fill is read from its end: eight eighths before the section ends comes fill[^8],
            // at the last eighth fill[^1]. It needs at least as many strokes as a bar has eighths,
            // and it sounds on top of the drum patterns.
            if (groove.Fill is { } fill && to - eighth <= _song.EighthsPerBar) PlayDrum(Drum.Tom, fill[^(to - eighth)], eighth);
        }
    }

    static char StrokeAt(string strokes, int at) => strokes[at % strokes.Length];

    /// <summary>Eighths until the next stroke.</summary>
    static int CountHeldEighths(string strokes, int at)
    {
        // Counts the stroke itself and wraps round the pattern: in "--h---x-" both "h" and "x"
        // give 4. The limit ends the search for a pattern with a single stroke.
        int heldEighths = 1;
        while (heldEighths < strokes.Length && StrokeAt(strokes, at + heldEighths) == '-') heldEighths++;
        return heldEighths;
    }

    void PlayChord(Groove groove, char stroke, int eighth, int heldEighths)
    {
        var chord = _chords[eighth];
        // A digit plucks one tone, "1" being the first, and lets it sound for two eighths whatever
        // follows. Letters strum the whole chord: "o" softly, "h" until the next stroke.
        if (char.IsDigit(stroke))
        {
            PlayNote(groove.ChordInstrument, chord.GetNote(stroke - '1'), eighth, 2, PluckVolume * groove.ChordVolume, ChordSide);
            return;
        }
        float volume = groove.ChordVolume * (stroke == 'o' ? SoftStrumVolume : StrumVolume);
        int soundingEighths = stroke == 'h' ? heldEighths : 1;
        for (int tone = 0; tone < chord.Intervals.Length; tone++)
            PlayNote(groove.ChordInstrument, chord.GetNote(tone), eighth, soundingEighths, volume, ChordSide, delay: tone * 0.011f);
    }

    void PlayMelody(Melody melody, int from, int to)
    {
        int eighth = from;
        foreach (string bar in SplitBars(melody.Notes))
        {
            int end = eighth + _song.EighthsPerBar;
            foreach (string note in bar.Split(' '))
            {
                int dot = note.IndexOf('.'), heldEighths = dot < 0 ? 1 : int.Parse(note.AsSpan(dot + 1));
                if (note[0] != '-')
                    PlayNote(melody.Instrument, Pitch.Parse(dot < 0 ? note : note.AsSpan(0, dot)), eighth, heldEighths, melody.Volume, melody.Side);
                eighth += heldEighths;
            }
            // Each bar must come out exact, so that a slip is reported where it was made and
            // doesn't shift the rest. For a bar that is too short the number is negative.
            if (eighth != end) throw new FormatException($"The bar '{bar}' is {eighth - end} eighths too long");
        }
        if (eighth != to) throw new FormatException($"A melody ends {to - eighth} eighths before its chords: {melody.Notes}");
    }

    void PlayNote(Instrument instrument, int note, int eighth, int heldEighths, float volume, float side, float delay = 0)
    {
        // Shifted before the lookup, so that the key and the pitch both belong to the heard note.
        note += _song.KeyShift;
        if (!_notes.TryGetValue((instrument, note, heldEighths), out var sound))
        {
            // Asks for 92 percent of the written length, which sets repeated notes apart; at 100
            // beats a minute two eighths become 0.552 seconds. Brighten changes the samples in
            // place, so it is applied here, once, and not at each playing.
            sound = Brighten(instrument.MakeSamples(Pitch.ToHertz(note), heldEighths * _song.EighthSeconds * 0.92f));
            _notes[(instrument, note, heldEighths)] = sound;
        }
        AddToTapes(sound, eighth, volume, side, delay);
    }

    void PlayDrum(Drum drum, char stroke, int eighth)
    {
        if (stroke == '-') return;
        if (!_drums.TryGetValue(drum, out var sound)) _drums[drum] = sound = Brighten(drum.MakeSamples());
        AddToTapes(sound, eighth, stroke == 'x' ? drum.Volume : drum.Volume * 0.45f, drum.Side, delay: 0);
    }

    void AddToTapes(float[] sound, int eighth, float volume, float side, float delay)
    {
        float stress = eighth % _song.EighthsPerBar == 0 ? 1 : eighth % 2 == 0 ? 0.92f : 0.8f;
        float swing = eighth % 2 == 1 ? _song.SwingShare : 0;
        // Off-beats come late by the swing, and chance adds up to 4 milliseconds, never taking any
        // away. With eighths of 0.3 seconds and a swing of 0.08, eighth 1 falls at 0.324 seconds
        // or just after.
        float atSeconds = (eighth + swing) * _song.EighthSeconds + delay + _chance.Next() * 0.004f;
        volume *= stress * (0.95f + 0.1f * _chance.Next());
        // The roots keep the power the same wherever a sound sits, as the squares of both shares
        // add up to 1: side -0.35 gives about 0.82 left and 0.57 right. Side must stay between -1
        // and 1, or a root has no number.
        _left.Add(sound, atSeconds, volume * MathF.Sqrt(0.5f * (1 - side)));
        _right.Add(sound, atSeconds, volume * MathF.Sqrt(0.5f * (1 + side)));
    }

    /// <summary>Brings out the overtones, by which small speakers and ears tell one instrument from another in a band.</summary>
    static float[] Brighten(float[] sound)
    {
        float low = 0;
        for (int i = 0; i < sound.Length; i++)
        {
            low += 0.16f * (sound[i] - low);
            sound[i] += 0.7f * (sound[i] - low);
        }
        return sound;
    }
}
