/*
 * Plays changes of looks and voice through the client's own windows, against a server whose
 * objects the tests touch directly. Each test prepares the character or the bag on the server,
 * clicks through the windows or breaks the connection, and then checks what the server's
 * character, the client's avatar or its settings hold. Changes on one side reach the other with a
 * delay, so the steps are separated by waits for a certain state.
 */
using GELM;

/// <summary>Players can change their character's hair and face at the hair salon.</summary>
public sealed class SalonJourneyTests : BagJourney
{
    /// <summary>
    /// The numbers behind the captions "Two braids" and "Rose". The tests choose by caption and
    /// compare by number, so both must change together.
    /// </summary>
    const int Braids = 7, Rose = 7;

    [Fact]
    public void HairSalonChangesHairstyleAndColourForMoney()
    {
        EnterField();
        // This is exactly what the style and the colour cost together, so the 0 expected at the
        // end shows that both were charged.
        OnServer!.Character.Money = 140;
        Visit("Teasel", hasMenu: false);
        Choose<Toggle>("Two braids");
        Choose<FrameCategoryViewAbstract>("Hair colour");
        Choose<Toggle>("Rose");
        Click(Window<SalonMenuContentView>().payButton);
        Click(Window<SalonPaymentContentView>().payButton);
        AnswerYes();
        Choose<Button>("Show it to the world");
        Until(() => IsFree, "the street");
        Assert.Equal((Braids, Rose, 0L), (OnServer.Character.Hair, OnServer.Character.HairColor, OnServer.Character.Money));
        Assert.Equal((Braids, Rose), (Own.avatarDisplay.hair_id_org, Own.avatarDisplay.hair_color_id_org));
    }

    [Fact]
    public void NewHairstyleIsAppliedEvenIfRentedCostumeExpiresMeanwhile()
    {
        const int coat = 5120011;
        EnterField();
        OnServer!.Character.Money = 140;
        OnServer.Bag.Add(Server.Tables.itemData.Find(coat)!, 1);
        var lent = Server.Items.In((int)InventoryType.BAG, OnServer.Character).Single(item => item.No == coat);
        CommonApi.EquipPutOnStart(_ => { }, lent.Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0, isQuiet: false);
        // The client must show the coat before it expires. Otherwise the last wait, for an avatar
        // without the coat, would be met from the start.
        Until(() => Own.avatarDisplay.tops_id_org == coat, "the coat", seconds: 10);
        Visit("Teasel", hasMenu: false);
        Choose<Toggle>("Two braids");
        // The rental ends now, while the salon is open and nothing is paid yet. The wait below
        // makes sure that the server has taken the costume off before the payment.
        lent.HiredUntil = Server.Now;
        Server.Items.Save(lent);
        Until(() => OnServer.Character.Costume.Count == 0, "its end", seconds: 10);
        Click(Window<SalonMenuContentView>().payButton);
        Click(Window<SalonPaymentContentView>().payButton);
        AnswerYes();
        Choose<Button>("Show it to the world");
        Until(() => Own.avatarDisplay.tops_id_org != coat, "what was worn below it", seconds: 10);
        Assert.Equal(Braids, Own.avatarDisplay.hair_id_org);
    }

    [Fact]
    public void LostConnectionDuringGenderChangeCausesOnlyOneRelogin()
    {
        const int moonMirror = 101010102;
        EnterField();
        Give(moonMirror, 1);
        var own = OnServer!.Character;
        var sex = own.Sex;
        OpenBag();
        Command(moonMirror, "Use");
        AnswerYes();
        Until(() => own.Sex != sex && Messages.Count > 0, "a word about the new self", seconds: 5);
        Net.StartReloginWithConfirmation();
        Until(() => IsPlaying && IsFree, "the street", seconds: 60);
        // Gives a second relogin time to begin, which the count below would then reveal.
        Pass(5);
        Assert.Single(Net.reloginLastTimes, time => time > 0);
        Assert.Equal((own.Sex, own.Face, own.Hair), (Own.avatarDisplay.sex_no, Own.avatarDisplay.face_id_org, Own.avatarDisplay.hair_id_org));
    }

    [Fact]
    public void ChangedFaceIsVisibleAfterReconnection()
    {
        EnterField();
        var own = OnServer!.Character;
        // Takes the first salon face that differs from the present one and is listed for the same
        // sex. A face missing from the list yields null and is passed over.
        own.Face = Server.Tables.hairSalonFaceTypeData.elements.Select(face => face.ID)
            .First(face => face != own.Face && Server.Tables.charaFaceTypeList.Find(face)?.sex == own.Sex);
        OnServer.Session.End();
        // The loss must be seen first, as IsPlaying can still hold from the old connection and
        // would satisfy the next wait at once.
        Until(() => !IsPlaying, "a lost line", seconds: 30);
        Until(() => IsPlaying, "the street again", seconds: 60);
        Assert.Equal(own.Face, Own.avatarDisplay.face_id_org);
    }

    [Fact]
    public void CharacterVoiceCanBeChangedInSettings()
    {
        EnterField();
        Settle();
        var before = SceneManager.inst.charaUniqueConfig.voicePackId;
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.CONFIG);
        Choose<FrameCategoryViewAbstract>("Sound");
        Window<ConfigWindowContentView>().scrollRect.VerticalNormalizedPosition = 0.3f;
        Settle();
        Choose<Button>(Morvik.Voice.VoiceDataObject.GetVoicePackName(before));
        var page = Window<VoiceSelectContentView>();
        Assert.False(page.DecidedButton.Interactable);
        Choose<Toggle>("No voice");
        Click(page.DecidedButton);
        Until(() => SceneManager.inst.charaUniqueConfig.voicePackId == VoiceSoundManager.NONE_VOICEPACK, "silence", seconds: 5);
        Leave();
        // The button that opens the voice page is found by the current voice's name, so it must
        // now bear the new one.
        Choose<Button>("No voice");
    }

    [Fact]
    public void UnlockedVoiceCanBePreviewedAndSelectedInSettings()
    {
        const int harbourVoice = 6035011;
        EnterField();
        Settle();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(harbourVoice)!, 1);
        // Starts as a refusal, so that only a successful answer can end the wait.
        var result = InventoryUseResponsePacket.Result.NG;
        CommonApi.InventoryUseStart(answer => result = answer, Server.Items.In((int)InventoryType.BAG, OnServer.Character).Single(item => item.No == harbourVoice).Uid);
        Until(() => result == InventoryUseResponsePacket.Result.OK, "the voice", seconds: 5);
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.CONFIG);
        Choose<FrameCategoryViewAbstract>("Sound");
        Window<ConfigWindowContentView>().scrollRect.VerticalNormalizedPosition = 0.3f;
        Settle();
        Choose<Button>(Morvik.Voice.VoiceDataObject.GetVoicePackName(SceneManager.inst.charaUniqueConfig.voicePackId));
        var page = Window<VoiceSelectContentView>();
        var (name, pack) = Own.avatarDisplay.sex_no == 1 ? ("Tern", "VOICE_ter") : ("Gull", "VOICE_gul");
        Choose<Toggle>(name);
        Choose<Toggle>("In a fight");
        // The clip is recognised by the last three characters of the pack's name, such as "ter"
        // from "VOICE_ter". A source without a clip gives null and does not match.
        Until(() => Scenes.FindComponents<AudioSource>().Exists(source => source.IsPlaying && source.Clip?.Name.Contains(pack[^3..]) is true), "its cry", seconds: 5);
        Click(page.DecidedButton);
        Until(() => SceneManager.inst.charaUniqueConfig.voicePackId == pack, "the new voice", seconds: 5);
    }
}
