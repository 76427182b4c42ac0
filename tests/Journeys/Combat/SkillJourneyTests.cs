/// <summary>Fights give job experience, with which new skills can be learned.</summary>
public sealed class SkillJourneyTests : HuntJourney
{
    /// <summary>
    /// Slot is an index counted from 0. Added to the key for 1, it gives the key for 3.
    /// </summary>
    const int Town = 10001, DeepBreath = 111, Slot = 2;

    static SkillTouchButtonController Button => ShortCutManager.m_inst!.shortcutControllers[Slot];

    [Fact]
    public void LearnedSkillCanBePlacedOnShortcutBarAndUsed()
    {
        EnterField();
        WalkToMeadow();
        Fight(Dewbell);
        Until(() => Own.playerStatus.jobExperience > 0, "job experience", seconds: 1);
        // Gives the character the level and the job experience that some more fights would bring.
        OnServer!.Character.Level = 2;
        OnServer.Character.JobExp = 70;
        GoThroughPortal(Town);

        var page = OpenSkills();
        Click(Scenes.FindComponents<SkillMenuBar>().Find(IsDeepBreath)!);
        Click(page.levelUpButton);
        // The price of 60 is taken from the 70 points in the display, while nothing is learned
        // yet. The space in front of the number keeps 110 or 210 from matching.
        Until(() => page.jobExpText.Value.EndsWith(" 10"), "a plan", seconds: 1);
        Click(page.submitButton);
        AnswerYes();
        // The points already looked right as a plan. That the level can no longer be taken back
        // shows that the skill is really learned.
        Until(() => page.levelUpButton.text.Value == "Highest level" && !page.levelDownButton.button.Interactable, "a new skill", seconds: 5);
        Assert.Contains(DeepBreath, OnServer.Character.Skills);
        Assert.Equal(10, OnServer.Character.JobExp);

        Choose<FrameCategoryView>("Your bar");
        Choose<ShortcutEditBar>("Deep breath Lv1");
        // The skill is chosen in the list first, and the click on the slot then says where it
        // goes.
        Click(UIManager.inst.mainUI!.skillTouchButtons[Slot]);
        AnswerYes();
        Until(() => Button.skillInstance?.SkillItemNo == DeepBreath, "the skill on the bar", seconds: 5);
        // The editor lies over the skill window, so it is closed first.
        Dialog<ShortcutEditWindow>().OnBackKey();
        Dialog<FrameWindow>().OnBackKey();
        Until(() => IsFree, "the field", seconds: 5);

        // The character needs to have lost health, or healing could not be seen. The value to
        // compare with is read after the loss.
        OnServer.Hurt(150, Clock.Now);
        OnServer.ShowStatus();
        var hp = OnServer.Hp;
        Press(KeyCode.Alpha1 + Slot, 0.1);
        Until(() => OnServer.Hp > hp + 20, "a deep breath", seconds: 10);
    }

    [Fact]
    public void ClosingSkillWindowWithUnsavedChoiceAsksForConfirmation()
    {
        Input.AttachPad(0);
        EnterField();
        OnServer!.Character.Level = 2;
        OnServer.Character.JobExp = 70;
        var page = OpenSkills();
        // Goes down row by row until the skill is selected, for 9 steps at most. If it is not
        // found, the loop ends quietly and the wait for the plan fails.
        for (var steps = 0; steps < 9 && (EventSystem.Current!.Selected?.Get<SkillMenuBar>() is not { } bar || !IsDeepBreath(bar)); steps++)
            Tap(PadAxis.CrossY, -1);
        Tap(PadButton.South);
        // The first step goes right from the row to the details, and up to four more go down to
        // the button.
        for (var steps = 0; EventSystem.Current!.Selected != page.levelUpButton.Object && steps < 5; steps++)
            Tap(steps == 0 ? PadAxis.CrossX : PadAxis.CrossY, steps == 0 ? 1 : -1);
        Tap(PadButton.South);
        Until(() => page.jobExpText.Value.EndsWith(" 10"), "a plan", seconds: 1);

        // The back button first returns to the skill's row. Pressed again, it closes the window.
        Tap(PadButton.East);
        Tap(PadButton.East);
        // Going back from the question means neither yes nor no, so the window stays open and the
        // plan is kept, as the next check shows.
        Dialog<YesNoCancelDialog>().OnBackKey();
        Settle();
        Assert.EndsWith(" 10", page.jobExpText.Value);
        Tap(PadButton.East);
        // No closes the window and drops the plan, so the server must not have learned of any
        // skill.
        Click(Dialog<YesNoCancelDialog>().Object.FindDeep("noButton")!.Get<Button>()!);
        Until(() => IsFree, "the field", seconds: 5);
        Assert.Empty(OnServer.Character.Skills);
    }

    [Fact]
    public void ConfirmingTabOfBarLeadsPadIntoItsList()
    {
        Input.AttachPad(0);
        EnterField();
        OpenSkills();
        Choose<FrameCategoryView>("Your bar");
        Dialog<ShortcutEditWindow>();
        // The first press after the click only shows the pad's cursor.
        Tap(PadAxis.CrossX, -1);
        Tap(PadAxis.CrossX, -1);
        Tap(PadAxis.CrossY, -1);
        // Confirming the tab must move the selection into the list, where the next line expects
        // the first stop.
        Tap(PadButton.South);
        Assert.Equal("Dew tea", EventSystem.Current!.Selected?.Get<ShortcutEditBar>()?.data?.itemName);
    }

    [Fact]
    public void ClickingNotificationAsksWhetherToLearnSelectedSkills()
    {
        EnterField();
        OnServer!.Character.Level = 2;
        OnServer.Character.JobExp = 70;
        var page = OpenSkills();
        Click(Scenes.FindComponents<SkillMenuBar>().Find(IsDeepBreath)!);
        Click(page.levelUpButton);
        Until(() => page.jobExpText.Value.EndsWith(" 10"), "a plan", seconds: 1);
        TapNotice();
        // Cancel must leave the plan as it was. The same question is then asked again and answered
        // with yes.
        Click(Dialog<YesNoCancelDialog>().ButtonOf(YesNoCancelDialog.Result.Cancel));
        Settle();
        Assert.EndsWith(" 10", page.jobExpText.Value);

        TapNotice();
        Click(Dialog<YesNoCancelDialog>().ButtonOf(YesNoCancelDialog.Result.Yes));
        // Yes does two things: it learns the planned skill and goes on to the letters that the
        // notice was about.
        Window<GELM.MailListContentView>();
        Assert.Contains(DeepBreath, OnServer.Character.Skills);

        void TapNotice()
        {
            // A letter with money makes the client show a notice. The pause after its appearance
            // gives it time to settle before the click.
            Server.Get<Letters>().Send(OnServer!.Character, Texts.Shop, Texts.Shop, money: 1);
            Until(() => Scenes.FindComponent<ApplyMessage>() is not null, "a notice", seconds: 20);
            Pass(1);
            Click(Scenes.FindComponent<ApplyMessage>()!.Object.GetAllBelow<Button>()[0]);
        }
    }

    // A transformed character has skills of its own, and the server refuses all others.
    [Fact]
    public void SkillRefusedDuringTransformationStartsNoCooldown()
    {
        const int petals = 228, warmHands = 225, staff = 2010041, threadmage = 4, cane = 8;
        var character = Server.Characters.Find(Chosen.PlayerNo)!;
        (character.Level, character.Job, character.Skills) = (20, threadmage, [petals, warmHands]);
        // The character is changed and saved before the login, so the client starts with these
        // skills and this job.
        Server.Characters.Save(character);
        EnterField();
        OnServer!.Bag.Add(Server.Tables.itemData.Find(staff)!, 1);
        // The staff is put on by a packet instead of through the bag window. The wait for the
        // weapon type confirms it before the fight skills are needed.
        Net.SendPacket(new EquipPutOnRequestPacket(OnServer.Bag.Free(staff)[0].Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        Until(() => Own.rightEquipWeaponType == cane, "a staff", seconds: 5);
        WalkToMeadow();
        var bar = ShortCutManager.m_inst!;
        // This object is kept, because the test later checks the very instance that lies on the
        // bar for a cooldown.
        var warm = ShortCutManager.CreateSkill(warmHands, _ => null)!;
        // Index 1 belongs to the second number key and Slot to the third, which are the keys
        // pressed below.
        bar.normalShortcut.ShortcutSet(0, 1, ShortCutManager.CreateSkill(petals, _ => null)!, save: false);
        bar.normalShortcut.ShortcutSet(0, Slot, warm, save: false);
        bar.ShowSlots();
        Until(() => Button.skillInstance == warm.skill, "both skills on the bar", seconds: 5);
        Press(KeyCode.Alpha2, 0.03);
        Pass(0.3);
        // The second skill is pressed 0.3 seconds after the first, when the client may not yet
        // know of the transformation. The server refuses it, and it must be ready again
        // afterwards.
        Press(KeyCode.Alpha1 + Slot, 0.03);
        Until(() => Own.isTransformed, "the petals", seconds: 5);
        Pass(2);
        Assert.True(warm.skill.IsReadyInput);
    }

    /// <summary>
    /// Waits for the row of the skill the tests need, not merely for the window, so that they can
    /// click it at once.
    /// </summary>
    SkillMenuContentView OpenSkills()
    {
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.SKILL);
        Until(() => Scenes.FindComponents<SkillMenuBar>().Exists(IsDeepBreath), "the skills");
        Settle();
        return Scenes.FindComponent<SkillMenuContentView>()!;
    }

    static bool IsDeepBreath(SkillMenuBar bar) => bar.element?.skill_item_no == DeepBreath;
}
