/*
 * Runs the gender change dialog from the question to the final message against a scripted server
 * answer. Creating the controller opens a yes/no question, and its callback adds the outcome to a
 * list that the tests read. The look and the saved voice may change only after the server accepts,
 * and a stashed avatar delays the visible change until it is popped.
 */
using static ServerApiResult;

public sealed class ChangeGenderTests : HudTest
{
    readonly List<bool> _closed = [];

    /// <summary>
    /// The key contains the player number, so a test must set that number before it stores a voice.
    /// </summary>
    static string VoiceKey => $"{PlayerController.inst.playerNo}OptionSoundVoiceID";

    [Theory]
    [InlineData("noButton", GAMEAPIRESULT_OK, "CV1", false, "CV1")]
    [InlineData("yesButton", GAMEAPIRESULT_FAIL, "CV1", false, "CV1")]
    [InlineData("yesButton", GAMEAPIRESULT_OK, "CV1", true, "")]
    [InlineData("yesButton", GAMEAPIRESULT_OK, "NONE_VOICE", true, "NONE_VOICE")]
    public void GenderChangesOnlyAfterServerAcceptsAndResetsVoice(string button, ServerApiResult result, string voice, bool isChanged, string voiceAfter)
    {
        PlayerController.inst.playerNo = 4;
        Preferences.Set(VoiceKey, voice);
        server.Answer<ChrGenderChangeRequestPacket>(_ => new ChrGenderChangeResponse { result = result, gender = 1, face_type = 6, hair_type = 7 });
        var look = PlayerController.inst.avatarDisplay;
        look.sex_no = 0;

        ChangeGenderController.Create(_closed.Add, new() { jpName = "Moon mirror" }, 9);
        Answer<YesNoDialog>(button);
        Assert.Equal(0, look.sex_no);
        // An empty list means that the controller has not reported yet and a message must be
        // confirmed first. Declining may already have reported, and then there is no message to
        // answer.
        if (_closed.Count == 0)
            Answer<OkDialog>("button");
        Assert.Equal([isChanged], _closed);
        // The accepted look is the server's gender 1, face 6 and hair 7.
        Assert.Equal(isChanged ? (1, 6, 7) : (0, look.face_id_org, look.hair_id_org), (look.sex_no, look.face_id_org, look.hair_id_org));
        Assert.Equal(voiceAfter, Preferences.GetText(VoiceKey));
        Assert.Null(Scenes.FindComponent<ChangeGenderController>());
    }

    [Fact]
    public void GenderChangeBecomesVisibleAfterTransformationEnds()
    {
        server.Answer<ChrGenderChangeRequestPacket>(_ => new ChrGenderChangeResponse { result = GAMEAPIRESULT_OK, gender = 1, face_type = 6, hair_type = 7 });
        var own = PlayerController.inst;
        own.avatarDisplay.sex_no = 0;
        own.stashAvatar.Stash(own);

        ChangeGenderController.Create(_closed.Add, new() { jpName = "Moon mirror" }, 9);
        Answer<YesNoDialog>("yesButton");
        Answer<OkDialog>("button");
        // The dialog is finished, but the stashed avatar still has its former gender. Only Pop
        // applies the new one.
        Assert.Equal(0, own.avatarDisplay.sex_no);
        own.stashAvatar.Pop(own);
        Assert.Equal((1, 6, 7), (own.avatarDisplay.sex_no, own.avatarDisplay.face_id_org, own.avatarDisplay.hair_id_org));
    }
}
