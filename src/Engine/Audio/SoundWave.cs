using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Quenvar.Engine;

/// <summary>Finished 16-bit samples, channels interleaved, in memory or in a WAV file that is read when they are asked for.</summary>
public sealed class SoundWave
{
    const int HeaderBytes = 44, ChannelsOffset = 22, SampleRateOffset = 24, SampleBytes = 2;

    readonly short[]? _samples;

    public SoundWave(short[] samples, int channels = 1, int sampleRate = 44100)
    {
        _samples = samples;
        Channels = channels;
        SampleRate = sampleRate;
        SamplesPerChannel = samples.Length / channels;
    }

    SoundWave(string file, int channels, int sampleRate, int samplesPerChannel)
    {
        File = file;
        Channels = channels;
        SampleRate = sampleRate;
        SamplesPerChannel = samplesPerChannel;
    }

    public int Channels { get; }
    public int SampleRate { get; }

    /// <summary>Number of samples in each channel.</summary>
    public int SamplesPerChannel { get; }

    public float Seconds => (float)SamplesPerChannel / SampleRate;

    /// <summary>The WAV file that holds the samples, if one does.</summary>
    public string? File { get; }

    public short[] Samples => _samples ?? MemoryMarshal.Cast<byte, short>(System.IO.File.ReadAllBytes(File!).AsSpan(HeaderBytes)).ToArray();

    /// <summary>Opens a file that <see cref="Save"/> has written; anything else is an <see cref="InvalidDataException"/>.</summary>
    public static SoundWave Open(string path)
    {
        using var file = System.IO.File.OpenRead(path);
        Span<byte> header = stackalloc byte[HeaderBytes], expected = stackalloc byte[HeaderBytes];
        if (file.ReadAtLeast(header, HeaderBytes, throwOnEndOfStream: false) == HeaderBytes)
        {
            int channels = header[ChannelsOffset], sampleRate = BinaryPrimitives.ReadInt32LittleEndian(header[SampleRateOffset..]);
            long samplesPerChannel = (file.Length - HeaderBytes) / Math.Max(SampleBytes, channels * SampleBytes);
            WriteHeader(expected, channels, sampleRate, (int)samplesPerChannel);
            if (channels > 0 && samplesPerChannel > 0 && header.SequenceEqual(expected))
                return new(path, channels, sampleRate, (int)samplesPerChannel);
        }
        throw new InvalidDataException($"{path} is not a complete sound file");
    }

    /// <summary>Writes a WAV file, under its name only once it is complete.</summary>
    public void Save(string path)
    {
        string unfinished = path + ".new";
        System.IO.File.WriteAllBytes(unfinished, ToWav());
        System.IO.File.Move(unfinished, path, overwrite: true);
    }

    /// <summary>The bytes of a WAV file.</summary>
    public byte[] ToWav()
    {
        var samples = MemoryMarshal.AsBytes<short>(Samples);
        var wav = new byte[HeaderBytes + samples.Length];
        WriteHeader(wav, Channels, SampleRate, SamplesPerChannel);
        samples.CopyTo(wav.AsSpan(HeaderBytes));
        return wav;
    }

    /// <summary>What a WAV file begins with, for whoever writes the samples after it piece by piece.</summary>
    public static byte[] MakeHeader(int channels, int sampleRate, int samplesPerChannel)
    {
        var header = new byte[HeaderBytes];
        WriteHeader(header, channels, sampleRate, samplesPerChannel);
        return header;
    }

    static void WriteHeader(Span<byte> to, int channels, int sampleRate, int samplesPerChannel)
    {
        const int formatBytes = 16, plainSamples = 1;
        int momentBytes = channels * SampleBytes, bytes = samplesPerChannel * momentBytes;
        "RIFF"u8.CopyTo(to);
        BinaryPrimitives.WriteInt32LittleEndian(to[4..], HeaderBytes - 8 + bytes); // all that follows
        "WAVEfmt "u8.CopyTo(to[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(to[16..], formatBytes);
        BinaryPrimitives.WriteInt16LittleEndian(to[20..], plainSamples);
        BinaryPrimitives.WriteInt16LittleEndian(to[ChannelsOffset..], (short)channels);
        BinaryPrimitives.WriteInt32LittleEndian(to[SampleRateOffset..], sampleRate);
        BinaryPrimitives.WriteInt32LittleEndian(to[28..], sampleRate * momentBytes);
        BinaryPrimitives.WriteInt16LittleEndian(to[32..], (short)momentBytes);
        BinaryPrimitives.WriteInt16LittleEndian(to[34..], SampleBytes * 8);
        "data"u8.CopyTo(to[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(to[40..], bytes);
    }
}
