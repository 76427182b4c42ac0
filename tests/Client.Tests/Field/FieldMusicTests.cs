/// <summary>
/// Checks which background track plays as the hour, boss fights, absence from a map and logout
/// change the scene. The constructor records the sounds, makes _field the current field and only
/// then adds the FieldMusic object. The tests change the daylight, a monster or the field, let game
/// time pass through After and compare the name of the clip that is then loaded. Sound manager,
/// daylight and current field are shared through statics, so Dispose sets the daylight back to day
/// for the next test.
/// </summary>
public sealed class FieldMusicTests : FieldTest
{
    const string Meadow = "bgm/meadow";

    readonly SoundFolder _folder;
    readonly FieldElement _field = new() { bgm_name = Meadow };

    public FieldMusicTests()
    {
        _folder = new();
        foreach (var path in (string[])[Meadow, Meadow + "_NIGHT", "bgm/030_BGM_BATTLE", "bgm/031_BGM_VICTORY", "bgm/kiosk", "bgm/lair", "bgm/lair_BATTLE"])
            _folder.Record(path, 60);
        SceneManager.inst.currentField = _field;
        net.channelFieldNo = 1;
        new SceneObject("land").Add<FieldMusic>();
    }

    public override void Dispose()
    {
        SceneSettings.Daylight = Daylight.Day;
        base.Dispose();
        _folder.Dispose();
    }

    /// <summary>
    /// Advances the game in steps of a tenth of a second, so that fades and timers run as in play,
    /// and returns the name of the loaded clip without its folder: "bgm/meadow" is reported as
    /// "meadow". The result is null when no clip is loaded.
    /// </summary>
    static string? After(double seconds)
    {
        for (var rest = seconds; rest > 0; rest -= 0.1)
            GameLoop.Step(0.1);
        return SceneManager.soundManager.bgmAudioSource.Clip?.Name;
    }

    [Fact]
    public void MapMusicChangesAtNightAndDuringBossFights()
    {
        Assert.Equal("meadow", After(2));
        SceneSettings.Daylight = Daylight.Night;
        Assert.Equal("meadow_NIGHT", After(5));

        var foe = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(5, 0, 0));
        foe.monster = new() { hp_bar_type = 1 };
        // Full health does not count as a fight yet, so the night track plays on; the drop to 99
        // below starts the battle track.
        foe.stHpRate = 100;
        Assert.Equal("meadow_NIGHT", After(1));
        foe.stHpRate = 99;
        Assert.Equal("030_BGM_BATTLE", After(2));
        foe.Kill();
        Assert.Equal("031_BGM_VICTORY", After(2));
        SceneSettings.Daylight = Daylight.Day;
        Assert.Equal("meadow", After(30));
    }

    [Fact]
    public void ConsecutiveVictoriesPlayVictoryMusicOnlyOnce()
    {
        // The second kill follows soon after the first victory track, so two seconds later the
        // battle track is still expected instead of another fanfare.
        foreach (var after in (string[])["031_BGM_VICTORY", "030_BGM_BATTLE"])
        {
            var foe = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(5, 0, 0));
            foe.monster = new() { hp_bar_type = 1 };
            foe.stHpRate = 99;
            Assert.Equal("030_BGM_BATTLE", After(2));
            foe.Kill();
            Assert.Equal(after, After(2));
        }
        Assert.Equal("meadow", After(15));
    }

    [Fact]
    public void BossMapHasItsOwnBattleMusic()
    {
        _field.bgm_name = "bgm/lair";
        Assert.Equal("lair", After(2));
        var ruler = SceneManager.mobManager.AddNewMob(FirstMonster, 0, new(5, 0, 0));
        ruler.monster = new() { hp_bar_type = 1 };
        ruler.stHpRate = 100;
        Assert.Equal("lair", After(1));
        // The boss music starts with the boss's first attack, even if the player has not hit the boss yet.
        PlayerController.inst.foes.NoteAttack(ruler);
        // A "_BATTLE" sound is recorded for the lair, so it is preferred here; the meadow has none
        // and gets 030_BGM_BATTLE in the tests above.
        Assert.Equal("lair_BATTLE", After(2));
        ruler.Kill();
        Assert.Equal("031_BGM_VICTORY", After(2));
    }

    /// <summary>
    /// The track is set to second 20 before leaving and plays one second after the return. A minute
    /// away therefore gives 20 + 1 = 21, while 700 seconds away make it start over and give 1.
    /// </summary>
    [Theory]
    [InlineData(60, 21)]
    [InlineData(700, 1)]
    public void MapMusicResumesAfterShortAbsence(double away, float place)
    {
        var sounds = SceneManager.soundManager;
        After(2);
        var meadow = sounds.bgmAudioSource.Clip!;
        sounds.BgmTimeSet(20);
        FieldMusic.Leave(1);
        SceneManager.inst.currentField = null;
        After(away);
        FieldMusic.Enter(meadow);
        After(1);
        Assert.InRange(sounds.bgmAudioSource.Time, place - 0.5f, place + 0.5f);
    }

    // Until the list of characters has loaded, the map still exists behind the black screen.
    [Fact]
    public void MapMusicDoesNotBeginAgainDuringLogout()
    {
        Assert.Equal("meadow", After(2));
        // Only the channel's field number goes to zero; currentField stays set, so the map could
        // still ask for its track after the fade.
        net.channelFieldNo = 0;
        SceneManager.soundManager.BgmFadeOut(NetManager.fadeTime);
        Assert.Null(After(3));
    }

    [Fact]
    public void LocationMusicIsNotReplacedByNightMusic()
    {
        After(2);
        SceneManager.soundManager.BgmCrossFade("bgm/kiosk");
        SceneSettings.Daylight = Daylight.Night;
        Assert.Equal("kiosk", After(5));
    }
}
