/*
 * Renders short score texts and measures the result: pitch, loop seam, loudness, Vorbis
 * compression and the files that a build leaves. Record is the short way from text to samples,
 * through ScoreReader and Studio without a build. The last two tests run SoundsStep on the
 * temporary content folder instead and look at the baked assets. xUnit creates the class anew for
 * each test case, so the folder starts empty and Dispose removes it.
 */
using ContentTool.Sounds;
using ContentTool.Tests.Models;
using NVorbis;

namespace ContentTool.Tests.Sounds;

public sealed class StudioTests : IDisposable
{
    readonly ContentFolder _content = new();

    /// <summary>
    /// The folder object owns the files on disk, so disposing it is the only cleanup needed.
    /// </summary>
    public void Dispose() => _content.Dispose();

    (float[] Left, float[] Right) Record(string text)
    {
        // A fault in the score fails the test at once with its message, so a typing error in a
        // score is not mistaken for a wrong sound.
        _content.Write("sounds/a.score", text);
        return Studio.Record(ScoreReader.Read(_content.Folder, "a", fault => Assert.Fail(fault.Message)));
    }

    /// <summary>Returns how strong a frequency is in a sound.</summary>
    static double Strength(ReadOnlySpan<float> sound, double hertz)
    {
        // Correlates the sound with a sine and a cosine of the frequency. The root of both squares
        // does not depend on the phase, so a note may start anywhere in its cycle. Dividing by the
        // length makes the result independent of how many samples were taken.
        double sine = 0, cosine = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var (s, c) = Math.SinCos(2 * Math.PI * hertz * i / Studio.Rate);
            sine = sine + s * sound[i];
            cosine = cosine + c * sound[i];
        }
        return Math.Sqrt(sine * sine + cosine * cosine) / sound.Length;
    }

    [Theory]
    [InlineData("sine 1", "A", 440)]
    [InlineData("saw 1 low 4x", "a", 880)]
    [InlineData("string 1 3 .6", "A", 440)]
    [InlineData("string 1 3 .9", "c'", 1046.5)]
    public void InstrumentsAreInTune(string source, string note, double hertz)
    {
        // Skips the first 3200 samples, so the attack of the note does not count, and measures the
        // next 32000.
        var sound = Record($"music\ninstrument a\n{source}\necho 0\nunit 1\na: {note}2").Left.AsSpan(3200, 32000);
        // For 440 Hz the rivals lie at about 437.5 and 442.5 Hz, some 2.5 Hz away, while a window
        // of one second separates frequencies about 1 Hz apart.
        var strength = Strength(sound, hertz);
        // The sound is in tune if frequencies ten cents above and below the right pitch are weaker. A recording of one second is long
        // enough to tell them apart.
        foreach (var cents in (int[])[-10, 10])
            Assert.True(Strength(sound, hertz * Math.Pow(2, cents / 1200.0)) < strength);
    }

    [Theory]
    [InlineData("music\ninstrument a\nsaw 1 env .01 1 .8 2\na: C D E F")]
    [InlineData("surround\ninstrument a\nnoise 1 low 200 env 0 1 1 1\nunit 1\na: x6")]
    public void SoundLoopsRepeatWithoutClick(string text)
    {
        var (left, _) = Record(text);
        // The largest step between two neighbouring samples is the measure for a click: the jump
        // from the last sample back to the first may not exceed it.
        var usual = left.Zip(left.Skip(1), (a, b) => MathF.Abs(a - b)).Max();
        Assert.InRange(MathF.Abs(left[0] - left[^1]), 0, usual);
        // Silence would pass the check above, so something audible must occur within the first 100
        // samples.
        Assert.Contains(left[..100], sample => MathF.Abs(sample) > 0.001f);
    }

    [Fact]
    public void SoundsHaveEqualLoudnessAndFadeOut()
    {
        // The gains span a factor of 5000, yet the loudness must come out at -17 within half a
        // decibel, so a score's gain cannot make one effect louder than another.
        foreach (var gain in (float[])[0.01f, 1, 50])
        {
            var (left, right) = Record($"effect\ninstrument a\nsaw 1\ngain {gain}\na: C4");
            Assert.Equal(-17, 20 * MathF.Log10(Loudness.Measure(left, right, Studio.Rate, Studio.Rate / 12, true)), 0.5f);
            Assert.InRange(left.Max(), 0.05f, 0.98f);
            Assert.Equal(0, left[^1], 0.001f);
        }
    }

    [Fact]
    public void CompressedMusicKeepsEverySample()
    {
        // The length is no multiple of a power of two, so a writer that pads to whole blocks would
        // give a wrong TotalSamples.
        const int length = 40123;
        // The frequency here counts cycles over the whole tone, not per second. A whole number of
        // them, such as 551, makes the end run into the start without a jump.
        float[] Tone(double hertz) => [.. Enumerable.Range(0, length).Select(i => 0.4f * (float)Math.Sin(2 * Math.PI * Math.Round(hertz) * i / length))];
        var left = Tone(551);
        var right = Tone(827);
        using var reader = new VorbisReader(new MemoryStream(VorbisWriter.WriteLoop(left, right, Studio.Rate)));
        Assert.Equal((2, Studio.Rate, length), (reader.Channels, reader.SampleRate, reader.TotalSamples));
        var samples = new float[2 * length];
        // ReadSamples may deliver less than asked for, so the loop goes on until the buffer is
        // full or nothing more comes. The count covers both channels, which alternate: left at 2i,
        // right at 2i + 1.
        for (int at = 0, count; at < samples.Length && (count = reader.ReadSamples(samples, at, samples.Length - at)) > 0; at += count)
        {
        }
        for (var i = 0; i < length; i++)
        {
            Assert.Equal(left[i], samples[2 * i], 0.04f);
            Assert.Equal(right[i], samples[2 * i + 1], 0.04f);
        }
    }

    [Theory]
    [InlineData("effect", "wav", 1, false)]
    [InlineData("surround", "ogg", 2, true)]
    [InlineData("music", "ogg", 2, true)]
    public void MusicAndAmbienceLoopButEffectsDoNot(string kind, string ending, int channels, bool isLoop)
    {
        // The first line of the score alone decides file type, channels and looping; the rest is
        // the same for the three kinds.
        _content.Write("sounds/a.score", $"{kind}\ninstrument a\nsine 1\na: C8");
        Assert.True(_content.Build(new SoundsStep()), _content.Log);
        var clip = AudioClip.Read("a", File.ReadAllBytes(Path.Combine(_content.Baked, $"assets/a.{ending}")));
        Assert.Equal((channels, isLoop), (clip.Channels, clip.IsLoop));
        Assert.InRange(clip.Length, 1, 4);
    }

    [Fact]
    public void OnlyChangedSoundsAreRenderedAgain()
    {
        _content.Write("sounds/a.score", "effect\nuse parts/b\nsine: C").Write("sounds/parts/b.score", "instrument sine\nsine 1");
        Assert.True(_content.Build(new SoundsStep()), _content.Log);
        var file = Path.Combine(_content.Baked, "assets/a.wav");
        // The old date serves as a mark: it survives as long as a.wav is not written again.
        File.SetLastWriteTimeUtc(file, DateTime.UnixEpoch);
        _content.Write("sounds/b.score", "effect\nuse parts/b\nsine: D");
        Assert.True(_content.Build(new SoundsStep()), _content.Log);
        Assert.Equal(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(file));
        // Shows that the second build did render something, so the untouched a.wav is not just the
        // result of a build that did nothing.
        Assert.True(File.Exists(Path.Combine(_content.Baked, "assets/b.wav")));
        // Here a.score itself stays the same and only the part it uses changes, which must be
        // enough to render a.wav again.
        _content.Write("sounds/parts/b.score", "instrument sine\nsaw 1");
        Assert.True(_content.Build(new SoundsStep()), _content.Log);
        Assert.NotEqual(DateTime.UnixEpoch, File.GetLastWriteTimeUtc(file));
    }
}
