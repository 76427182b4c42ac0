/// <summary>
/// Holds conversations with townspeople that change the character, and checks that client and
/// server agree afterwards. The tests prepare level and items directly on the server, then tap
/// NPCs, read on and choose as a player would. One test takes a job and logs in again; the other
/// changes the character's gender after a notification has interrupted the first attempt.
/// </summary>
public sealed class TalkJourneyTests : FieldJourney
{
    const int Skyarcher = 3, NameRibbon = 101010101, MoonMirror = 101010102;

    [Fact]
    public void PlayerCanTakeJobFromNpcAndKeepsJobAfterLogin()
    {
        EnterField();
        Approach("Sorrel");
        Press(KeyCode.Z, 0.05);
        ReadOn();

        var before = Own.playerStatus.maxHp;
        OnServer!.Character.Level = 5;
        // Setting the level changes the server's character; this call brings it to the client,
        // which the next line waits for.
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 5, "level 5");
        Tap(Approach("Liselot"));
        Choose<JobCell>("Skyarcher");
        Choose<Button>("Take this job");
        Until(() => OnServer.Character.Job == Skyarcher && IsFree, "the new job");
        Assert.Equal((Skyarcher, "Skyarcher"), (Own.jobNo, Own.jobElement!.name));
        Assert.True(Own.playerStatus.maxHp > before);
        Assert.Contains(Messages, message => message.StartsWith("You are a Skyarcher now!", StringComparison.Ordinal));

        // NPCs whose service is not available yet say so, and end the dialogue.
        var clerk = Approach("Sorrel");
        // Changes the type on the client's NPC, so that the next tap leads to a service that is
        // not available.
        clerk.NpcElement.npcType = NPCType.SiegePreparation;
        Tap(clerk);
        ReadOn();

        // After a new login, the job must come from the server's character and not from what the
        // client remembered.
        LogOut();
        EnterField();
        Assert.Equal(Skyarcher, Own.jobNo);
    }

    [Fact]
    public void ClickingNotificationClosesGenderChangeDialogOfNpc()
    {
        EnterField();
        var own = OnServer!.Character;
        var sex = own.Sex;
        foreach (var thing in (int[])[NameRibbon, MoonMirror])
            OnServer.Bag.Add(Server.Tables.itemData.Find(thing)!, 1);
        var quill = Approach("Quill");
        Ask();
        // The invitation arrives while the gender dialog is open, which is the situation under
        // test.
        Invite("Suli").Send(new PartyInviteAskRequest(Own.playerNo, ""));
        Until(() => Scenes.FindComponent<ApplyMessage>() is not null, "a notice", seconds: 20);
        Pass(1);
        Click(Scenes.FindComponent<ApplyMessage>()!.Object.GetAllBelow<Button>()[0]);
        Window<GELM.ApplyCheckContentView>();
        Assert.Null(Scenes.FindComponent<YesNoDialog>());
        Leave();
        Until(() => IsFree, "the street", seconds: 5);

        Ask();
        // Picks the button for the other gender: with sex 0 it is noButton, otherwise yesButton.
        Click(Dialog<GenderSelectDialog>().Object.FindDeep(sex == 0 ? "noButton" : "yesButton")!.Get<Button>()!);
        AnswerYes();
        Until(() => own.Sex != sex, "another self", seconds: 5);
        Click(Dialog<YesNoDialog>().Object.FindDeep("noButton")!.Get<Button>()!);
        Until(() => !IsPlaying, "the way back", seconds: 5);
        Until(() => IsPlaying && IsFree, "the street");
        Assert.Equal((own.Sex, own.Face, own.Hair), (Own.avatarDisplay.sex_no, Own.avatarDisplay.face_id_org, Own.avatarDisplay.hair_id_org));

        void Ask()
        {
            Settle();
            Tap(quill);
            // Stops reading as soon as the gender dialog exists, so that it stays open for the
            // caller.
            ReadOn(() => Scenes.FindComponent<GenderSelectDialog>() is not null);
        }
    }
}
