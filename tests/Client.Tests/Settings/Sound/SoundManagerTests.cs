/// <summary>
/// Checks background music and sound effects of the sound manager with silent files in simulated
/// time. Each test first records the files it needs, then starts sounds through Sounds and moves
/// the game loop on with Wait. Positions, volumes and fades can thus be compared with the elapsed
/// seconds, within ranges where the steps of the loop matter.
/// </summary>
public class SoundManagerTests : SoundTest
{
    [Fact]
    public void MusicTracksFadeIntoEachOther()
    {
        Record("bgm/001_BGM_TITLE", 20);
        Record("bgm/town", 20);
        Sounds.soundConfig.bgmVolume = 0.8f;
        Sounds.PlayTitleBgm();
        Wait(3);
        var source = Sounds.bgmAudioSource;
        Assert.Equal(("001_BGM_TITLE", true, true, 0.8f), (source.Clip!.Name, source.IsPlaying, source.Loop, source.Volume));
        // Asking for the title music again while it plays must not restart it, so the position
        // stays near the three seconds waited.
        Sounds.PlayTitleBgm();
        Assert.InRange(source.Time, 2.9f, 3.1f);

        Sounds.BgmCrossFade("bgm/town");
        Wait(0.5);
        // The cross-fade continues on another audio source, so the old one can be followed only
        // through this variable.
        var last = source;
        source = Sounds.bgmAudioSource;
        Assert.Equal(("town", "001_BGM_TITLE"), (source.Clip!.Name, last.Clip!.Name));
        Assert.InRange(last.Time, 3.3f, 3.7f);
        // After half a second both pieces have about 0.4, and together they keep the configured
        // 0.8.
        Assert.Equal(0.8f, source.Volume + last.Volume, 0.01f);
        Assert.InRange(source.Volume, 0.3f, 0.5f);
        Sounds.soundConfig.isMuteBgm = true;
        Assert.True(source.Mute && last.Mute);

        Wait(1);
        Assert.False(last.IsPlaying);
        Sounds.BgmFadeOut(1);
        Wait(0.5);
        Assert.InRange(source.Volume, 0.3f, 0.5f);
        Wait(1);
        Assert.Equal((false, null, SoundManager.BgmState.Wait), (source.IsPlaying, source.Clip, Sounds.bgmState));

        // If the music changes again during a cross-fade, both pieces fade out before the new one begins.
        Sounds.PlayTitleBgm();
        Wait(1);
        Sounds.BgmCrossFade("bgm/town");
        Wait(0.25);
        (last, source) = (source, Sounds.bgmAudioSource);
        var volume = source.Volume;
        Sounds.BgmFadeOut(1);
        Step();
        // The fade-out interrupts the cross-fade, so the new piece must not get louder any more,
        // while the old one is already on its way down from 0.8.
        Assert.True(source.Volume <= volume && last.Volume < 0.7f, $"{source.Volume}, {last.Volume}");
        Wait(2);
        Assert.Equal((false, false, null, null), (source.IsPlaying, last.IsPlaying, source.Clip, last.Clip));
    }

    [Fact]
    public void ExcessiveOrDistantSoundsAreNotPlayed()
    {
        foreach (var name in (string[])["a", "b", "c", "d"])
            Record("Sound/" + name);
        // The server, the login and the listener are set up only below, so there is no sound yet.
        Assert.Null(Sounds.AddSound("Sound/a", default));

        new FakeServer();
        NetManager.inst.isLogined = true;
        Sounds.audioListenerTransform = new SceneObject("ears").Transform;
        // The range of 25 is inclusive: 25.01 is refused, and the loop at 25 is accepted.
        Assert.Null(Sounds.AddSound("Sound/a", new(25.01f, 0, 0)));
        var loop = (SoundController?)null;
        Sounds.AddSound(sound => loop = sound, "Sound/a", new(25, 0, 0), isLoopPlay: true);
        var played = new List<string>();
        foreach (var name in "aaabbbbccccdddd")
        {
            if (Sounds.AddSound($"Sound/{name}", default) is { } sound)
                played.Add(sound.clipName);
        }
        // The loop already counts as one "a", so two more reach the limit of three per name. With
        // three "b" and three "c" that makes nine sounds, and one "d" fills the total limit of
        // ten.
        Assert.Equal("aabbbcccd", string.Concat(played));

        Wait(1.2);
        Assert.False(Sounds.isSoundPlayMax);
        // Identical sounds at the same time and position are played only once.
        var blows = Enumerable.Range(1, 3).Select(_ => Sounds.AddSound("Sound/b", new(2, 0, 0))).ToArray();
        Assert.Equal((true, null, null), (blows[0].Exists(), blows[1], blows[2]));
        Wait(0.2);
        Assert.NotNull(Sounds.AddSound("Sound/b", new(2, 0, 0)));
        Assert.True(loop!.isSePlaying);
        Sounds.RemoveSound(loop);
        Wait(0.1);
        Assert.False(loop.Exists());

        // What counts is the moment when a delayed sound begins.
        Wait(1.2);
        Assert.NotNull(Sounds.AddSound("Sound/b", new(2, 0, 0), delay: 0.5f));
        Assert.NotNull(Sounds.AddSound("Sound/b", new(2, 0, 0)));
        // The immediate sound began half a second before the delayed one, so both were accepted.
        // After 0.55 seconds the delayed one has just begun, and a third request counts as its
        // duplicate.
        Wait(0.55);
        Assert.Null(Sounds.AddSound("Sound/b", new(2, 0, 0)));
        Sounds.soundConfig.isMuteSe = true;
        Assert.Null(Sounds.AddSound("Sound/a", default));
    }
}
