/// <summary>A Blade goes on to its second job, keeps one of its skills, and is seen by somebody else.</summary>
public sealed class JobJourneyTests : FieldJourney
{
    /// <summary>
    /// Shears, LooseSeam and Pinking are skills, WarmShard and LostWool are items, and Slot is the
    /// place on the bar where the kept skill appears.
    /// </summary>
    const int Blade = 2, Shearblade = 12, Shears = 301, LooseSeam = 302, Pinking = 303, WarmShard = 4010081, LostWool = 4010021, Slot = 1;

    static JobChangeContentView Page => Scenes.FindComponent<JobChangeContentView>()!;

    [Fact]
    public void ASecondJobOpensForWhatItAsksAndComesWithItsSkills()
    {
        EnterField();
        var character = OnServer!.Character;
        (character.Job, character.Level, character.JobExp) = (Blade, 12, 2000);
        OnServer.Bag.Add(Server.Tables.itemData.Find(WarmShard)!, 8);
        // The new job asks for 20 tufts. With 19, the button stays locked, and the one added later
        // opens it.
        OnServer.Bag.Add(Server.Tables.itemData.Find(LostWool)!, 19);
        OnServer.ShowStatus();
        var suli = Invite("Suli");
        Until(() => Own.jobNo == Blade && Own.playerStatus.level == 12, "level 12", seconds: 5);

        Tap(Approach("Liselot"));
        ReadOn(() => Scenes.FindComponent<YesNoDialog>() is not null);
        AnswerYes();
        ReadOn(() => Scenes.FindComponent<JobChangeContentView>() is not null);
        // Of the 2000 points, 1500 are already spent when the page opens, before the job itself is
        // unlocked.
        Assert.Equal(500, character.JobExp);

        // One tuft of wool is missing.
        var unlock = Look();
        Assert.False(unlock.unlockButton.Interactable);
        // The page is left and opened again, so that it counts the wool anew.
        Leave();
        OnServer.Bag.Add(Server.Tables.itemData.Find(LostWool)!, 1);
        Click(Look().unlockButton);
        Until(() => Own.jobNo == Shearblade && Messages.Exists(message => message.Contains("Shearblade")), "the new job", seconds: 10);
        Assert.Empty(OnServer.Bag.Free(WarmShard));
        // The guest is told that the player's seat has left the field, which is how the change is
        // noticed by others.
        Until(() => suli.Heard<MobfieldOutResponse>().Exists(gone => gone.seatId == Own.seatId), "somebody who notices", seconds: 5);

        // Everything is learned: one skill may be kept.
        character.Skills.AddRange([LooseSeam, Pinking]);
        Settle();
        Click(Page.skillButton);
        // No skill is picked first, so this keeps the one that the window has already selected,
        // which is Shears.
        Click(Window<JobChangeSkillContentView>().learnButton);
        Until(() => character.Jobs[Shearblade].MasterSkill == Shears, "a skill for later", seconds: 5);
        // Closes the skill window and then the job page below it.
        Leave();
        Leave();
        Until(() => IsFree && ShortCutManager.m_inst!.shortcutControllers[Slot].skillInstance is { SkillItemNo: Shears, isLearned: true }, "the skill on the bar", seconds: 10);
    }

    /// <summary>
    /// Opens the unlock window from the job page, which has to be on the screen already. Settling
    /// before each click lets the page finish its changes.
    /// </summary>
    JobUnlockContentView Look()
    {
        Settle();
        // Hidden cells are skipped, and the name has to match exactly, so that the click lands on
        // a visible cell of the right job.
        Click(Scenes.FindComponents<JobCell>().Find(cell => cell.Object.ActiveInHierarchy && cell.Object.GetAllBelow<Text>().Exists(text => text.Value == "Shearblade"))!);
        Settle();
        Click(Page.jobChangeButton);
        return Window<JobUnlockContentView>();
    }
}
