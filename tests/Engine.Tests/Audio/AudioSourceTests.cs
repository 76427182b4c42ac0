namespace Engine.Tests.Audio;

public class AudioSourceTests : EngineTest
{
    /// <summary>A second of sound with a constant value.</summary>
    static readonly AudioClip Second = new("second", Enumerable.Repeat(short.MaxValue, 1000).ToArray(), 1, 1000);

    readonly AudioSource _source;

    public AudioSourceTests()
    {
        GameLoop.Add(Phase.Draw, AudioMixer.Update);
        _source = new SceneObject("sound").Add<AudioSource>();
        _source.Clip = Second;
    }

    public override void Dispose()
    {
        base.Dispose();
        AudioMixer.HasCard = false;
        AudioMixer.Volume = 1;
        AudioMixer.Update();
    }

    static (float Left, float Right) Hear(int frames = 480)
    {
        var samples = new float[frames * 2];
        AudioMixer.Mix(samples);
        return (MathF.Round(samples[^2], 2), MathF.Round(samples[^1], 2));
    }

    [Fact]
    public void PlayPositionFollowsClockWithoutSoundCard()
    {
        _source.Play(delay: 0.5);
        GameLoop.Step(0.25);
        Assert.True(_source.IsPlaying);
        Assert.Equal(0, _source.Time);
        GameLoop.Step(0.5);
        Assert.Equal(0.25f, _source.Time, 3);
        GameLoop.Step(0.8);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void LoopingSoundContinuesAtSamePositionOnAnotherSource()
    {
        _source.Loop = true;
        _source.Play();
        GameLoop.Step(2.25);
        Assert.Equal(0.25f, _source.Time, 3);

        var other = _source.Object.Add<AudioSource>();
        other.Clip = _source.Clip;
        other.Loop = true;
        other.Time = _source.Time;
        other.Play();
        _source.Clip = new("next", new short[1000], 1, 1000);
        _source.Play();
        GameLoop.Step(0.125);
        Assert.Equal((0.375f, 0.125f), (other.Time, _source.Time));
    }

    [Fact]
    public void OneShotSoundDoesNotInterruptPlayingSound()
    {
        AudioMixer.HasCard = true;
        _source.Volume = 0.25f;
        _source.Loop = true;
        _source.Play();
        _source.PlayOnce(Second, 0.5f);
        GameLoop.Step();
        Assert.Equal((0.38f, 0.38f), Hear());
        Hear(48000);
        Assert.Equal((0.25f, 0.25f), Hear());
    }

    [Theory]
    [InlineData(0, 0, 0.95, 0.95)]
    [InlineData(0, 13, 0.5, 0.5)]
    [InlineData(0, 25, 0, 0)]
    [InlineData(13, 0, 0, 0.71)]
    public void DistantSoundsAreQuieterAndPanned(float x, float z, float left, float right)
    {
        AudioMixer.HasCard = true;
        new SceneObject("ears").Add<AudioListener>();
        _source.SpatialBlend = 1;
        _source.MaxDistance = 25;
        _source.Transform.Position = new(x, 0, z);
        _source.Play();
        GameLoop.Step();
        var heard = Hear();
        Assert.Equal(left, heard.Left, 0.01);
        Assert.Equal(right, heard.Right, 0.01);
    }

    [Fact]
    public void SoundFadesOutWhenItsObjectIsDestroyed()
    {
        AudioMixer.HasCard = true;
        _source.Play();
        GameLoop.Step();
        Assert.Equal((0.95f, 0.95f), Hear());
        _source.Object.DestroyNow();
        GameLoop.Step();
        var samples = new float[960];
        AudioMixer.Mix(samples);
        Assert.True(samples[0] > 0.9f && samples[^1] < 0.1f);
        Assert.Equal((0, 0), Hear());
    }

    [Fact]
    public void MixedSoundsDoNotClipAndHighPitchPlaysFaster()
    {
        AudioMixer.HasCard = true;
        _source.Pitch = 2;
        for (var i = 0; i < 3; i++)
            _source.PlayOnce(Second, 0.35f + i * 0.1f);
        GameLoop.Step();
        var (left, _) = Hear();
        Assert.InRange(left, 0.96f, 1);
        Hear(23000);
        Assert.True(_source.IsSounding);
        Hear(1000);
        Assert.False(_source.IsSounding);
    }

    [Fact]
    public void ALongSoundLoopsWithoutAGapAndBeginsAnywhere()
    {
        AudioMixer.HasCard = true;
        var (clip, whole) = PrepareLongSound();
        var heard = new float[clip.Rate * 4];
        foreach (var start in new[] { 5, 0.3f, 4.1f })
        {
            _source.Time = start;
            if (!_source.IsPlaying)
                _source.Play();
            GameLoop.Step();
            HearAfterDecoding();
            var at = (int)MathF.Round(_source.Time * clip.Rate);
            Assert.InRange(at - start * clip.Rate, 0, 2);
            AudioMixer.Mix(heard);
            for (var i = 0; i < heard.Length / 2; i++)
                Assert.Equal(whole[(at + i) % clip.Frames] / (float)short.MaxValue, heard[2 * i], 0.001f);
        }
    }

    [Fact]
    public void SoundCardNeverWaitsForLongSoundThatBeginsInItsMiddle()
    {
        AudioMixer.HasCard = true;
        var (clip, whole) = PrepareLongSound();
        var other = _source.Object.Add<AudioSource>();
        other.Clip = Second;
        other.Volume = 0.25f;
        other.Loop = true;
        other.Play();
        _source.Time = 5;
        _source.Play();
        GameLoop.Step();
        Assert.Equal((0.25f, 0.25f), Hear());

        // The position can change again before the sound is decoded up to the first one.
        _source.Time = 2;
        Assert.Equal((0.25f, 0.25f), Hear());
        other.Stop();
        GameLoop.Step();
        HearAfterDecoding();
        HearAfterDecoding();
        var at = (int)MathF.Round(_source.Time * clip.Rate);
        Assert.InRange(at - 2 * clip.Rate, 0, 3);
        var heard = new float[2];
        AudioMixer.Mix(heard);
        Assert.Equal(whole[at] / (float)short.MaxValue, heard[0], 0.001f);

        // A sound that was stopped in the meantime is never heard.
        _source.Time = 5;
        Hear();
        _source.Stop();
        GameLoop.Step();
        SpinWait.SpinUntil(() => BackgroundWork.Running == 0);
        var rest = new float[960];
        AudioMixer.Mix(rest);
        Assert.All(rest, sample => Assert.Equal(0, sample));
    }

    /// <summary>Plays a sound that is decoded piece by piece. Returns it with all its samples.</summary>
    (AudioClip Clip, short[] Samples) PrepareLongSound()
    {
        var file = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Audio/glide.ogg"));
        var clip = AudioClip.Read("glide", file);
        _source.Clip = clip;
        _source.Loop = true;
        // At this playback speed, each sample that is played is exactly one sample of the file.
        _source.Pitch = AudioMixer.Rate / (float)clip.Rate;
        return (clip, new AudioStream(clip, file, clip.Frames).Samples.ToArray());
    }

    /// <summary>Requests a sample, waits until all sounds are decoded up to their positions, and lets them reach their volume.</summary>
    static void HearAfterDecoding()
    {
        Hear(1);
        SpinWait.SpinUntil(() => BackgroundWork.Running == 0);
        Hear(1);
    }

    [Fact]
    public void AudioMixingAllocatesNoMemory()
    {
        AudioMixer.HasCard = true;
        _source.Loop = true;
        _source.Play();
        var samples = new float[960];
        void Run()
        {
            AudioMixer.Update();
            AudioMixer.Mix(samples);
        }
        Run();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Run();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
