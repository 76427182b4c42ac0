using System.Buffers.Binary;

namespace Engine.Tests.Audio;

public class AudioClipTests
{
    [Theory]
    [InlineData(1, 8, "FF")]
    [InlineData(1, 16, "FF7F")]
    [InlineData(1, 24, "FFFF7F")]
    [InlineData(1, 32, "FFFFFF7F")]
    [InlineData(3, 32, "0000803F")]
    public void AllWaveFormatsGiveSameVolume(int format, int bits, string sample)
    {
        var clip = AudioClip.Read("wave", Wave(format, bits, Convert.FromHexString(sample + sample)));
        Assert.Equal((2, 1, 100), (clip.Frames, clip.Channels, clip.Rate));
        Assert.InRange(clip.Samples[1], 32500, 32767);
    }

    [Fact]
    public void OggFileIsDecodedAtFullLengthAndVolume()
    {
        var clip = AudioClip.Read("tone", File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Audio/tone.ogg")));
        Assert.Equal(0.5f, clip.Length, 3);
        var loudest = 0;
        foreach (var sample in clip.Samples)
            loudest = Math.Max(loudest, sample);
        Assert.InRange(loudest, 14000, 19000);
    }

    [Fact]
    public void SoundIsUnchangedAfterStorageInBundle()
    {
        // Uses a sound that is difficult to store: it jumps between the lowest and the highest value, and has an odd number of samples.
        var file = Wave(1, 16, Convert.FromHexString("0000FF7F0080FF7F00800080FFFF010039303930C7CF0000FF7F00"));
        var bundle = AssetBundle.Read("edges", AssetBundle.Write(("edges.wav", file)));
        Assert.Equal(AudioClip.Read("edges", file).Samples, ((AudioClip)bundle.Load("edges")!).Samples);
    }

    [Fact]
    public void ConcurrentRequestsLoadSoundOnce()
    {
        var file = AssetBundle.Write(("tick.wav", Wave(1, 16, new byte[2000])));
        for (var i = 0; i < 500; i++)
        {
            var bundle = AssetBundle.Read("ticks", file);
            var heard = new EngineObject?[4];
            Parallel.For(0, heard.Length, at => heard[at] = bundle.Load("tick"));
            Assert.Single(heard.Distinct());
        }
    }

    [Fact]
    public void DamagedSoundFileIsReportedByName()
    {
        var cut = Wave(1, 16, new byte[4])[..40];
        foreach (var file in new[] { cut, "OggS and nothing more"u8.ToArray(), [], Wave(7, 8, new byte[4]) })
            Assert.Contains("'steps'", Assert.Throws<InvalidDataException>(() => AudioClip.Read("steps", file)).Message);
    }

    static byte[] Wave(int format, int bits, byte[] data)
    {
        var file = new byte[44 + data.Length];
        "RIFF    WAVEfmt "u8.CopyTo(file);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16), 16);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(20), (short)format);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(22), 1);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(24), 100);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(34), (short)bits);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), data.Length);
        data.CopyTo(file, 44);
        return file;
    }
}
