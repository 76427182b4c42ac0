/*
 * Checks which voice lines are heard, loaded, sent to other players and offered for choice. The
 * constructor fills the global voice tables, records two files, puts Friend into the party and
 * loads the pack VOICE_wre; Dispose empties the tables again. Most tests then request lines by
 * name and move the game loop on, because loading and playback advance with its steps.
 */
using static Config.VoiceConfig;

public sealed class VoiceTests : FieldTest
{
    const int Friend = 7, Stranger = 8, FriendSeat = 5;

    readonly SoundFolder _folder;

    public VoiceTests()
    {
        _folder = new();
        var tables = GlobalResources.instance;
        // Voices 7 and 8 belong to the pack wre and have files. Voice 9 belongs to rok and to item
        // 3, and only the test that needs its file records it.
        tables.voiceData.Fill(
            new VoiceElement { voiceId = 7, voicePath = "voice/wre/wre_ha", voiceName = "Wren", random = true },
            new VoiceElement { voiceId = 8, voicePath = "voice/wre/wre_ow" },
            new VoiceElement { voiceId = 9, voicePath = "voice/rok/rok_ha", itemNumber = 3 });
        // Voice 99 is not in the voice table, so an "attack" that selects this entry finds no
        // path. The entry for rok sets no gender.
        tables.voiceSettingsData.Fill(
            new VoiceSettingsElement { packId = "VOICE_wre", voiceType = "attack", voiceId = 7, sexType = 1 },
            new VoiceSettingsElement { packId = "VOICE_wre", voiceType = "attack", voiceId = 99, probability = 3, sexType = 1 },
            new VoiceSettingsElement { packId = "VOICE_wre", voiceType = "hurt", voiceId = 8, sexType = 1 },
            new VoiceSettingsElement { packId = "VOICE_rok", voiceType = "attack", voiceId = 9 });
        foreach (var path in (string[])["voice/wre/wre_ha", "voice/wre/wre_ow"])
            _folder.Record(path);
        Settings.isMuteVoice = false;
        Settings.voiceVolume = 0.5f;
        Settings.voiceLimitType = VoiceLimitType.ALL;
        // The answer must be registered before GetPartyInfoExec asks for the party, otherwise
        // Friend would not count as a member.
        server.Answer<PartyInfoRequest>(_ => new PartyInfoResponse { memberInfoS = [new() { playerNo = Friend }] });
        new SceneObject("party").Add<PartyManager>().GetPartyInfoExec();
        // The voice manager is static, so voices loaded by an earlier test are dropped first. The
        // step at the end lets the new download proceed.
        VoiceSoundManager.AllUnLoad();
        VoiceSoundManager.DownloadResourcePack("VOICE_wre");
        GameLoop.Step(0.1);
    }

    static Config.VoiceConfig Settings => SceneManager.inst.voiceConfig;

    /// <summary>
    /// Places the voice at the given distance on the x axis and returns whether it was accepted for
    /// playing.
    /// </summary>
    static bool Say(string line, int speaker, float distance = 0) => VoiceSoundManager.Play(line, speaker, new(distance, 0, 0), 0, isDelaySet: true);

    public override void Dispose()
    {
        GlobalResources.instance.voiceData.Clear();
        GlobalResources.instance.voiceSettingsData.Clear();
        base.Dispose();
        _folder.Dispose();
    }

    [Theory]
    [InlineData(VoiceLimitType.ALL, true, true)]
    [InlineData(VoiceLimitType.PARTY, true, false)]
    [InlineData(VoiceLimitType.ME, false, false)]
    public void SettingDeterminesWhoseVoicesAreHeard(VoiceLimitType limit, bool isFriendHeard, bool isStrangerHeard)
    {
        Settings.voiceLimitType = limit;
        Assert.Equal((true, isFriendHeard, isStrangerHeard), (Say("wre_ha", own.playerNo), Say("wre_ha", Friend), Say("wre_ha", Stranger)));
        // The exception number is subject neither to the limit type nor to the distance, which
        // ends at 10 for other players.
        Assert.True(Say("wre_ha", VoiceSoundManager.EXCEPTION_PLAYER_NUMBER, 500));
    }

    [Fact]
    public void RepeatedOrDistantVoicesAreNotPlayed()
    {
        Assert.True(Say("wre_ow", Friend, 10));
        // The same line of the same speaker is refused while it is still playing.
        Assert.False(Say("wre_ow", Friend, 10));
        Assert.False(Say("wre_ow", Stranger, 10.01f));
        Assert.True(VoiceSoundManager.IsVoicePlaying("wre_ow", Friend));
        // 15 steps of 0.1 seconds are longer than the recorded second, so the line has ended and
        // may be repeated.
        for (var i = 0; i < 15; i++)
            GameLoop.Step(0.1);
        Assert.True(Say("wre_ow", Friend));

        Settings.isMuteVoice = true;
        Assert.False(Say("wre_ha", Friend));
        var volume = 0f;
        // A sample is played even though voices are muted, with the configured volume of 0.5. The
        // callback receives the audio source.
        Assert.True(VoiceSoundManager.Play_CallBack(source => volume = source.Volume, "wre_ha", own.playerNo, default, 0, isDelaySet: false, isSample: true));
        Assert.Equal(0.5f, volume);
    }

    [Fact]
    public void ListeningToVoiceSampleOfItemLowersMusic()
    {
        _folder.Record("voice/rok/rok_ha");
        var sound = SceneManager.inst.soundConfig;
        sound.bgmVolume = 0.5f;
        ItemDetailController.Create(new() { itemNo = 3, itemsubKind = ItemElement.NewItemSubKind.VOICE }, null);
        Settle();
        var page = Scenes.FindComponent<ItemDetailContentView>()!;
        Click(page.soundButton);
        // The voice may have to be loaded first. The loop gives up after 100 steps, or two
        // seconds, so that a failure ends in the assertion below.
        for (var i = 0; i < 100 && !VoiceSoundManager.IsVoicePlaying("rok_ha", own.playerNo); i++)
            GameLoop.Step(0.02);
        Assert.True(VoiceSoundManager.IsVoicePlaying("rok_ha", own.playerNo));
        Assert.Equal((0.05f, false), (sound.bgmVolume, page.soundButton.Interactable));
        // Closing the page during playback must stop the voice and bring the music back from 0.05
        // to 0.5.
        page.Object.DestroyNow();
        Assert.Equal((0.5f, false), (sound.bgmVolume, VoiceSoundManager.IsVoicePlaying("rok_ha", own.playerNo)));
    }

    [Fact]
    public void MissingVoiceFileIsLoadedWithoutEndlessRetries()
    {
        VoiceSoundManager.AllUnLoad();
        Assert.False(VoiceSoundManager.IsResourceCheck("voice/wre/wre_ha"));
        // The request returns false because the voice is not loaded, but it also starts loading.
        // The line is then heard within the next five steps without a second request.
        Assert.False(Say("wre_ha", own.playerNo));
        Assert.False(Say("wre_none", own.playerNo));
        for (var i = 0; i < 5; i++)
            GameLoop.Step(0.1);
        Assert.True(VoiceSoundManager.IsVoicePlaying("wre_ha", own.playerNo));
        // There is no file for this name, so it must not count as loaded after the attempt.
        Assert.False(VoiceSoundManager.IsResourceCheck("wre_none"));
    }

    [Fact]
    public void PlayedVoiceIsSentToOtherPlayers()
    {
        VoiceSoundManager.SendVoiceInfo("VOICE_wre", "voice/wre/wre_ha", 0.25f);
        VoiceSoundManager.SendVoiceInfo("VOICE_wre", "wre_ha", 0);
        // Assert.Single also requires that only one of the two calls above sends a command.
        Assert.Equal("7193", Assert.Single(server.Received.OfType<CommandRequestPacket>(), request => request.command == "PlayVoice").all_args);

        // The command names the sender only by seat, so a visible character has to sit there
        // before the packet arrives.
        var other = SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = FriendSeat, inPlayerNo = Friend }, new(3, 0, 0), default, ignoreRange: false);
        other.playerNo = Friend;
        other.isRendering = true;
        // The same number that was sent above must lead back to the line wre_ha at the receiver.
        Push(new CommandPacket("PlayVoice", FriendSeat, 7193));
        GameLoop.Step(0.1);
        Assert.True(VoiceSoundManager.IsVoicePlaying("wre_ha", Friend));
    }

    [Fact]
    public void VoiceLineIsSelectedByOccasionAndProbability()
    {
        var voices = GlobalResources.instance.voiceData;
        Assert.Equal("voice/wre/wre_ow", VoiceSoundManager.PlayVoiceName("VOICE_wre", "hurt"));
        // An occasion without any entry gives an empty text, unlike an entry whose voice is
        // unknown, which gives null.
        Assert.Equal("", VoiceSoundManager.PlayVoiceName("VOICE_wre", "joy"));
        // Only voice 7 is marked as random, so the result is certain.
        Assert.Equal("voice/wre/wre_ha", VoiceSoundManager.PlayRandomVoiceName("VOICE_wre"));
        // With 200 draws it is practically impossible that one of the two outcomes never comes up.
        var attacks = Enumerable.Range(0, 200).Select(_ => VoiceSoundManager.PlayVoiceName("VOICE_wre", "attack")).ToHashSet();
        // Null sorts before any text, so it is last in descending order.
        Assert.Equal(["voice/wre/wre_ha", null], attacks.OrderByDescending(path => path));
        Assert.Equal(("Wren", 9), (voices.GetPackName("VOICE_wre"), Assert.Single(voices.FindAssembles(3)!).voiceId));
        Assert.Equal("", VoiceElement.PackOf("voice/x/ab"));
    }

    [Fact]
    public void CharacterCanChooseOnlyUnlockedVoicesOfItsGender()
    {
        server.Answer<AccountVoiceListRequestPacket>(_ => new AccountVoiceListResponsePacket { voice_id = [7, 9] });
        own.avatarDisplay.sex_no = 1;
        var choice = new Morvik.Voice.VoiceDataObject();
        SceneManager.soundManager.StartTask(choice.Initialize("VOICE_wre"));
        GameLoop.Step(0.1);
        // The pack rok is left out although voice 9 is unlocked, because its entry does not match
        // the character's gender 1.
        Assert.Equal(["NONE_VOICE", "VOICE_wre"], choice.VoicePackList);
        // The server unlocks voices 7 and 9, so "attack" is available through 7, while "hurt"
        // needs 8. The two entries for "attack" appear as one.
        Assert.Equal([("attack", true), ("hurt", false)], choice.VoiceInfoList.Select(voice => (voice.type, voice.isRelease)));
        Assert.True(choice.IsChangeVoice);
        SceneManager.soundManager.StartTask(choice.ChangeVoice());
        Assert.Equal((false, "VOICE_wre"), (choice.IsChangeVoice, own.VoiceID));
    }
}
