/*
 * Renders a Song into a finished stereo SoundWave. Play walks the sections in order with a running
 * bar count; Accompany writes bass, chords and drums for a section, then Sing lays its melodies
 * over the same bars. Pitched notes go through Note and drum strokes through Hit, and both end in
 * Place, which turns a count of eighths into seconds and adds the sound to both tapes. Record
 * comes last, since it mixes and masters what the tapes hold by then.
 */
using Quenvar.Engine;

namespace Quenvar.Art;

/// <summary>Plays a song onto two channels, each note a little differently, like people would.</summary>
sealed class Band
{
    readonly Song _song;
    readonly Tape _left, _right;
    /// <summary>
    /// Volume, side and timing are applied later, in Place, so one rendering serves each repeat of
    /// a pitch and length. The arrays are shared between those repeats and must not be changed once
    /// stored.
    /// </summary>
    readonly Dictionary<(Instrument, int Note, int Eighths), float[]> _notes = [];
    readonly float[] _kick = Drum(0.22f, tape => tape.Glide(0, 0.2f, 120, 48, 1, 0.003f)),
        _snap = Drum(0.14f, tape => tape.Hiss(0, 0.13f, 1900, 1500, 1, 0.02f, 0.9f).Glide(0, 0.05f, 330, 210, 0.25f)),
        _shake = Drum(0.08f, tape => tape.Hiss(0, 0.07f, 4400, 4800, 1, 0.3f, 0.8f));

    uint _mood = 1;

    Band(Song song)
    {
        _song = song;
        (_left, _right) = (new(song.Seconds, true), new(song.Seconds, true));
    }

    public static SoundWave Play(Song song)
    {
        var band = new Band(song);
        int bar = 0;
        foreach (var section in song.Sections)
        {
            band.Accompany(section, bar);
            foreach (var melody in section.Melodies) band.Sing(melody, bar, section.Bars);
            bar += section.Bars;
        }
        return band.Record();
    }

    SoundWave Record()
    {
        float[] left = _left.Samples, right = _right.Samples, heard = new float[left.Length];
        // The mono mix has to be complete before a room is added to either channel. Both rooms
        // then only read it and each has a channel of its own, which is what lets them run in
        // parallel.
        for (int i = 0; i < heard.Length; i++) heard[i] = (left[i] + right[i]) * 0.5f;
        Parallel.Invoke(() => new Room(false).AddTo(left, heard, 0.26f, true), () => new Room(true).AddTo(right, heard, 0.26f, true));
        return Mastering.Finish(_left, _right);
    }

    void Accompany(Section section, int bar)
    {
        var groove = section.Groove;
        var comping = groove.Comping ?? Instruments.Strings;
        foreach (string names in section.Chords.Split('|', StringSplitOptions.TrimEntries))
        {
            string[] chords = names.Split(' ');
            for (int eighth = 0; eighth < Song.EighthsPerBar; eighth++)
            {
                // Whole-number division spreads the chords over the bar: two chords change at
                // eighth 4, three at eighths 3 and 6.
                var chord = Chord.Parse(chords[eighth * chords.Length / Song.EighthsPerBar]);
                int at = bar * Song.EighthsPerBar + eighth;
                if (groove.Bass[eighth] != '-') Note(Instruments.Bass, chord.Bass(groove.Bass[eighth]), at, Held(groove.Bass, eighth), 0.4f, 0);
                Comp(comping, chord, groove.Chords[eighth], at);
                Hit(_kick, groove.Kick[eighth], at, 0.5f, 0);
                Hit(_snap, groove.Snap[eighth], at, 0.3f, -0.25f);
                Hit(_shake, groove.Shaker[eighth], at, 0.16f, 0.4f);
            }
            bar++;
        }
    }

    /// <summary>A bass note rings until the next one.</summary>
    static int Held(string strokes, int from)
    {
        int next = from + 1;
        while (next < strokes.Length && strokes[next] == '-') next++;
        // In "1--15-3-" the first note gets 3 eighths. The scan stops at the end of the bar, and
        // the cap holds a lone "1-------" to 4 instead of 8.
        return Math.Min(next - from, 4);
    }

    void Comp(Instrument instrument, Chord chord, char stroke, int at)
    {
        if (stroke == '-') return;
        if (char.IsDigit(stroke))
        {
            // Digits count from 1 and Tone wraps round, so a 4 plucks the seventh of C7 but the
            // root again of a plain C.
            Note(instrument, chord.Tone(stroke - '1'), at, 2, 0.2f, -0.35f);
            return;
        }
        for (int tone = 0; tone < chord.Steps.Length; tone++)
            Note(instrument, chord.Tone(tone), at, 1, stroke == 'x' ? 0.13f : 0.07f, -0.35f, tone * 0.011f);
    }

    void Sing(Melody melody, int bar, int bars)
    {
        string[] written = melody.Notes.Split('|', StringSplitOptions.TrimEntries);
        if (written.Length != bars) throw new FormatException($"{written.Length} bars of melody over {bars} bars of chords: {melody.Notes}");
        for (int i = 0; i < bars; i++)
        {
            int eighth = 0;
            foreach (string note in written[i].Split(' '))
            {
                int dot = note.IndexOf('.'), held = dot < 0 ? 1 : int.Parse(note.AsSpan(dot + 1));
                int at = (bar + i) * Song.EighthsPerBar + eighth;
                // A rest like "-.2" makes no sound but still moves the count on by 2, so the bar
                // adds up to eight.
                if (note[0] != '-') Note(melody.Instrument, Pitch.Parse(dot < 0 ? note : note.AsSpan(0, dot)), at, held, melody.Volume, melody.Side);
                eighth += held;
            }
            if (eighth != Song.EighthsPerBar) throw new FormatException($"The bar '{written[i]}' has {eighth} eighths");
        }
    }

    void Note(Instrument instrument, int note, int at, int eighths, float volume, float side, float late = 0)
    {
        note += _song.Shift;
        if (!_notes.TryGetValue((instrument, note, eighths), out var sound))
            _notes[(instrument, note, eighths)] = sound = instrument.Play(Pitch.ToHertz(note), eighths * _song.Eighth * 0.92f);
        Place(sound, at, volume, side, late);
    }

    void Hit(float[] drum, char stroke, int at, float volume, float side)
    {
        if (stroke != '-') Place(drum, at, stroke == 'x' ? volume : volume * 0.45f, side, 0);
    }

    void Place(float[] sound, int at, float volume, float side, float late)
    {
        float stress = at % 4 == 0 ? 1 : at % 2 == 0 ? 0.92f : 0.8f;
        // Only odd eighths swing: at 112 beats a minute an eighth lasts 0.268 s, so a swing of
        // 0.12 delays them by 32 ms. Whim adds up to 4 ms more.
        float time = (at + (at % 2 == 1 ? _song.Swing : 0)) * _song.Eighth + late + Whim() * 0.004f;
        volume *= stress * (0.95f + 0.1f * Whim());
        // Square roots keep the summed power the same wherever a sound sits: side 0 gives each
        // channel 0.71 of the volume, side -1 gives the left all of it. Side must stay within -1
        // to 1, or a root turns into NaN.
        _left.Add(sound, time, volume * MathF.Sqrt(0.5f * (1 - side)));
        _right.Add(sound, time, volume * MathF.Sqrt(0.5f * (1 + side)));
    }

    /// <summary>0 to 1, the same each time the song is made.</summary>
    float Whim()
    {
        _mood = _mood * 1664525 + 1013904223;
        // Dropping the low 8 bits leaves 24, which a float holds exactly, so the result can be 0
        // but never reaches 1.
        return (_mood >> 8) / (float)(1 << 24);
    }

    static float[] Drum(float seconds, Action<Tape> make)
    {
        var tape = new Tape(seconds);
        make(tape);
        return tape.Samples;
    }
}
