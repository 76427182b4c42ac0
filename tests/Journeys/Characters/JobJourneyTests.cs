/// <summary>
/// A character with the job Blade changes to its second job and keeps one of its skills, and other players see the new job.
/// </summary>
public sealed class JobJourneyTests : FieldJourney
{
    /// <summary>
    /// Slot is an index into the shortcut controllers, counted from 0, so 1 means the second slot.
    /// </summary>
    const int Blade = 2, Shearblade = 12, Shears = 301, LooseSeam = 302, Pinking = 303, WarmShard = 4010081, LostWool = 4010021, Slot = 1;

    static JobChangeContentView Page => Scenes.FindComponent<JobChangeContentView>()!;

    [Fact]
    public void AdvancedJobCostsMaterialsAndKeepsOneSkillOfFormerJob()
    {
        EnterField();
        var character = OnServer!.Character;
        character.Job = Blade;
        character.Level = 12;
        character.JobExp = 2000;
        OnServer.Bag.Add(Server.Tables.itemData.Find(WarmShard)!, 8);
        OnServer.Bag.Add(Server.Tables.itemData.Find(LostWool)!, 19);
        // The values above were changed on the server alone. This call makes the client learn of
        // them, and the wait below relies on it.
        OnServer.ShowStatus();
        // The guest has to be there before the job changes, because the test later looks for the
        // news among the packets he has heard.
        var suli = Invite("Suli");
        Until(() => Own.jobNo == Blade && Own.playerStatus.level == 12, "level 12", seconds: 5);

        Tap(Approach("Liselot"));
        ReadOn(() => Scenes.FindComponent<YesNoDialog>() is not null);
        AnswerYes();
        ReadOn(() => Scenes.FindComponent<JobChangeContentView>() is not null);
        // Answering yes has already cost 1500 of the 2000 points, before a job is chosen or
        // unlocked.
        Assert.Equal(500, character.JobExp);

        // The player has one tuft of wool too few to unlock the new job.
        var unlock = Look();
        Assert.False(unlock.unlockButton.Interactable);
        Leave();
        OnServer.Bag.Add(Server.Tables.itemData.Find(LostWool)!, 1);
        // The unlock window was left and is opened again, so that it counts the twentieth tuft.
        Click(Look().unlockButton);
        Until(() => Own.jobNo == Shearblade && Messages.Exists(message => message.Contains("Shearblade")), "the new job", seconds: 10);
        // The unlocking takes the materials out of the bag, here the 8 shards.
        Assert.Empty(OnServer.Bag.Free(WarmShard));
        // The seat and the new job are both compared, since the guest may have heard about other
        // characters or about the time before the change.
        Until(() => suli.Heard<ChrInfoResponsePacket>().Exists(news => news.inSeatNumber == Own.seatId && news.inProfession == Shearblade),
            "somebody who notices", seconds: 5);

        // A character that has learned all skills of its job may keep one of them in the next job.
        character.Skills.AddRange([LooseSeam, Pinking]);
        Settle();
        Click(Page.skillButton);
        Click(Window<JobChangeSkillContentView>().learnButton);
        // The kept skill is recorded with the new job and not with the former one.
        Until(() => character.Jobs[Shearblade].MasterSkill == Shears, "a skill for later", seconds: 5);
        // The skill window was opened from the job page, so there are two windows to leave before
        // the player is free.
        Leave();
        Leave();
        Until(() => IsFree && ShortCutManager.m_inst!.shortcutControllers[Slot].skillInstance is { SkillItemNo: Shears, isLearned: true },
            "the skill on the bar", seconds: 10);
    }

    [Fact]
    public void FirstJobGivesUsableSkillsDespiteFullBagAndLostConnection()
    {
        EnterField();
        OnServer!.Character.Level = 6;
        // The bag is filled before the job change, so that the change has to work without a free
        // place.
        Fill(InventoryType.BAG);
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 6, "level 6", seconds: 5);

        const int owl = 3902;
        // The shape would last 60 seconds, well beyond the wait for the refusal. It therefore ends
        // by the call of TakeOwnShape below and not by running out in between.
        OnServer.TakeShape(owl, Server.Time + 60);
        Until(() => Own.isTransformed, "an owl", seconds: 10);
        Choose<Button>("New job");
        Until(() => Messages.Contains("That has to wait until you look like yourself again."), "a refusal", seconds: 5);
        Leave();
        OnServer.TakeOwnShape();
        Until(() => !Own.isTransformed && IsFree, "the own look", seconds: 10);

        Tap(Approach("Liselot"));
        ReadOn(() => Scenes.FindComponent<JobChangeContentView>() is not null);
        Settle();
        // Cells are told apart by their visible text. Inactive ones are skipped, because a click
        // needs a cell that is on the screen.
        Click(Scenes.FindComponents<JobCell>().Find(cell => cell.Object.ActiveInHierarchy && cell.Object.GetAllBelow<Text>().Exists(text => text.Value == "Skyarcher"))!);
        Settle();
        Click(Page.jobChangeButton);
        Until(() => Messages.Exists(message => message.Contains("Skyarcher")), "the new job", seconds: 10);
        // The connection ends right after the message about the new job, so the skill on the bar
        // must survive a new login.
        OnServer.Session.End();
        // The loss has to be seen first. Otherwise the next wait could be satisfied by the state
        // before it.
        Until(() => !IsPlaying, "a lost line", seconds: 5);
        Until(() => IsPlaying && IsFree, "the field after the lost line");
        // Being learned is not enough. The skill must also suit the weapons the character holds
        // now, or a press on the slot would do nothing useful.
        Until(() => ShortCutManager.m_inst!.shortcutControllers[Slot] is { skillInstance: { SkillItemNo: 211, isLearned: true, skillitem: var skill } }
                && skill!.IsUsedSkill(Own.rightEquipWeaponType, Own.dualEquipWeaponType, Own.leftEquipWeaponType),
            "a skill that the new job can use", seconds: 10);
        // A press on a crafting skill would use up materials.
        Assert.DoesNotContain(ShortCutManager.m_inst!.normalShortcut.skills, slot => slot.skill.normalSkill is { skill_type: SkillElement.SKILL_TYPE_CREATE });
    }

    /// <summary>
    /// The rows give the job before, the level, the next job and the name of the next job as its
    /// cell shows it.
    /// </summary>
    [Theory]
    [InlineData(3, 12, 13, "Kitearcher")]
    [InlineData(4, 12, 14, "Knotmage")]
    [InlineData(23, 18, 43, "Starfletcher")]
    [InlineData(42, 30, 52, "Moonblade")]
    [InlineData(54, 30, 64, "Lampwarden")]
    public void JobsOfAllRanksCanAdvanceToNextJob(int job, int level, int next, string name)
    {
        EnterField();
        var character = OnServer!.Character;
        character.Job = job;
        character.Level = level;
        character.JobExp = 1500;
        // Jobs with numbers below 10 are first jobs, here 3 and 4. The others need their skills
        // and the earlier jobs of their series as well.
        var isFirst = job < 10;
        if (!isFirst)
        {
            character.Skills.AddRange(Server.Skills.LevelsOf(job));
            // Each job of the series is marked as open, as it would be for a character that had
            // come this way.
            foreach (var before in Server.Tables.jobData.FindJobSeries(job))
                character.Jobs[before.id] = new() { IsOpen = true };
        }
        // The amounts come from the same table that sets the price, so the unlock button can be
        // used without numbers repeated here.
        foreach (var (item, count) in Server.Tables.secondFeatureSettingData.Find(next)!.unlockItemDict)
            OnServer.Bag.Add(Server.Tables.itemData.Find(item)!, count);
        OnServer.ShowStatus();
        Until(() => Own.jobNo == job && Own.playerStatus.level == level, "the job before", seconds: 5);

        Tap(Approach("Liselot"));
        // The question before the job page comes up for first jobs, so waiting for it with the
        // others would fail.
        if (isFirst)
        {
            ReadOn(() => Scenes.FindComponent<YesNoDialog>() is not null);
            AnswerYes();
        }
        // Players who have all the materials for the job are not told where to find them.
        Until(() => Scenes.FindComponent<JobChangeContentView>() is not null, "the jobs", seconds: 10);
        Click(Look(name).unlockButton);
        // From the fifth job on, the game asks for confirmation, because the character cannot return to earlier jobs.
        if (Server.Tables.jobData.FindByJobID(next)!.jobRank >= 5)
            AnswerYes();
        Until(() => Own.jobNo == next && Messages.Exists(message => message.Contains(name)), "the new job", seconds: 10);
        Leave();
        // The list must not be empty for the next job, as its first entry is taken without a
        // check.
        var first = Server.Tables.skillTreeNodeList.Find(next)[0].skillItemNo;
        // The skills are compared by group and not by number, so another level of the same skill
        // on the bar counts too. The slot does not matter.
        Until(() => IsFree && Array.Exists(ShortCutManager.m_inst!.shortcutControllers,
                slot => slot.skillInstance is { isLearned: true } skill && Server.Tables.skillItemData.CheckSameGroup(first, skill.SkillItemNo)),
            "its first skill on the bar", seconds: 10);
        // A job change may look right on the screen and still have caused an error, so the log is
        // checked as well.
        Assert.DoesNotContain(Logged, line => line.Level >= LogLevel.Error);
    }

    /// <summary>
    /// Finds the active cell with exactly this text, selects it and opens the unlock window. The
    /// job page must already be open, and the window must be left before another call.
    /// </summary>
    JobUnlockContentView Look(string name = "Shearblade")
    {
        Settle();
        Click(Scenes.FindComponents<JobCell>().Find(cell => cell.Object.ActiveInHierarchy && cell.Object.GetAllBelow<Text>().Exists(text => text.Value == name))!);
        Settle();
        Click(Page.jobChangeButton);
        return Window<JobUnlockContentView>();
    }
}
