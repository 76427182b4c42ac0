/// <summary>Advanced jobs learn skills from a skill tree, in which the player can undo choices.</summary>
public sealed class SkillTreeJourneyTests : FieldJourney
{
    const int Dawnblade = 42, LooseEnd = 101010105;
    const int Dusk = 4204, Sunwheel = 4211, Song = 4251, WarmSkin = 4271;

    /// <summary>
    /// Several item lists can exist at once, so the last active one is taken. The result is null
    /// while there is none, which the waits have to allow for.
    /// </summary>
    static ItemListContentView? Things => Scenes.FindComponents<ItemListContentView>().FindLast(page => page.Object.ActiveInHierarchy);

    SkillTreeContentView Page => Scenes.FindComponent<SkillTreeContentView>()!;

    [Fact]
    public void SkillTreeChoicesCanBeUndoneWithResetItem()
    {
        // The 3000 points pay for three choices that cost 2200 together, so 800 remain in the
        // plan.
        Enter(level: 28, jobExp: 3000);
        OpenTree();
        Choose<SkillTreeNode>("Sunwheel");
        LearnMore();
        ChooseLight(level: 1);
        LearnMore();
        // At this level the skill tree splits into two branches.
        ChooseLight(level: 2);
        // LearnMore does not fit here, because the window with the two branches has to be answered
        // before the usual question appears.
        Click(Page.descriptionView.levelUpButton);
        Until(() => Scenes.FindComponents<SkillMenuBar>().Exists(bar => bar.element?.skill_item_no == Dusk), "both ways", seconds: 5);
        Settle();
        // A row for the skill may exist that cannot be clicked, so the search also asks for an
        // enabled button.
        Click(Scenes.FindComponents<SkillMenuBar>().Find(bar => bar.element?.skill_item_no == Dusk && bar.button.Enabled)!);
        Click(Scenes.FindComponent<SkillLevelUpContentView>()!.detail.Get<SkillLevelUpDetailView>()!.okButton!);
        Agree();
        Assert.EndsWith(" 800", Page.jobExpText.Value);
        Submit();
        // The points read 800 before the submission too. The submit button no longer taking input
        // is what shows that the plan has been carried out.
        Until(() => !Page.submitButton.GroupState.BlocksInput && Page.jobExpText.Value.EndsWith(" 800"), "new skills", seconds: 20);
        // The list is sorted, because the order in which the skills were stored does not matter.
        Assert.Equal([4202, Dusk, Sunwheel], OnServer!.Character.Skills.Order());

        // To choose the other branch, the character forgets all skills and learns the rest again.
        OnServer.Bag.Add(Server.Tables.itemData.Find(LooseEnd)!, 1);
        Reopen();
        ChooseLight(level: 3);
        Click(Page.descriptionView.levelDownButton);
        Agree();
        // Giving up the branch returns its 1100 points, and 800 and 1100 make 1900.
        Assert.EndsWith(" 1,900", Page.jobExpText.Value);
        // Submit is not used, as the choice of an item comes before the question here.
        Click(Page.submitButton);
        Until(() => Scenes.FindComponent<TargetItemSelectController>().Exists() && Scenes.FindComponent<ItemCell>().Exists(), "what helps to forget", seconds: 5);
        Settle();
        Click(Scenes.FindComponent<ItemCell>()!);
        Click(Scenes.FindComponent<ItemListContentView>()!.chosen.ButtonArea.GetBelow<Button>(withInactive: false)!);
        AnswerYes();
        // Both conditions are needed. Right after the forgetting, the branch is gone but the rest
        // is not learned again yet.
        Until(() => !OnServer.Character.Skills.Contains(Dusk) && OnServer.Character.Skills.Contains(Sunwheel), "second thoughts", seconds: 20);
        Settle();
        // The points match the plan and the item has been used up.
        Assert.Equal((1900, 0), (OnServer.Character.JobExp, OnServer.Bag.Free(LooseEnd).Count));
    }

    /// <summary>
    /// In the tree just one level is taken back, so 4202 becomes 4201 and 4211 stays. Used from the
    /// bag, the item takes all chosen skills, and 4201 is what remains usable.
    /// </summary>
    [Theory]
    [InlineData("tree", "4201, 4211")]
    [InlineData("bag", "4201")]
    public void ForgottenSkillsKeepShortcutsAndRemainingSkillsStayUsable(string door, string usable)
    {
        const int light = 4201;
        Enter(level: 28, jobExp: 3000);
        OnServer!.Character.Skills.AddRange([light + 1, Sunwheel]);
        OnServer.Bag.Add(Server.Tables.itemData.Find(LooseEnd)!, 1);
        var bar = ShortCutManager.m_inst!;
        // The layout runs as a task over several frames, so the bar must not be read before it is
        // done.
        var layout = bar.StartTask(bar.LayOutForJob(Dawnblade, []));
        Until(() => layout.IsDone, "the bar", seconds: 5);
        Assert.Equal([light + 1, Sunwheel], OwnSkills(isLearned: true));
        if (door == "tree")
        {
            OpenTree();
            ChooseLight(level: 2);
            Click(Page.descriptionView.levelDownButton);
            Agree();
            Click(Page.submitButton);
        }
        else
            MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.ITEM_BAG);
        // Things may be null, and the comparison with true turns that into a further wait.
        Until(() => Things?.itemList.dispAreaCellDic.Values.Any(cell => cell.Item.itemNo == LooseEnd) is true, "what helps to forget", seconds: 5);
        Settle();
        Click(Things!.itemList.dispAreaCellDic.Values.Single(cell => cell.Item.itemNo == LooseEnd));
        Settle();
        // From the tree, the first active button will do. In the bag an item can have several
        // buttons, so the one that says Use is looked up.
        Click(Things!.chosen.ButtonArea.GetAllBelow<Button>(withInactive: false).Find(button => door == "tree" || button.Object.GetBelow<Text>()!.Value == "Use")!);
        AnswerYes();
        Until(() => string.Join(", ", OwnSkills(isLearned: true)) == usable, "a bar that can be used", seconds: 20);
        // Learned and forgotten skills together must still fill 7 slots, so forgetting makes a
        // skill unusable but does not clear its place.
        Assert.Equal(7, OwnSkills(isLearned: true).Concat(OwnSkills(isLearned: false)).Count());

        // The query reads the bar anew whenever it is run, so the wait above sees changes. Skills
        // that do not belong to this job are filtered out.
        IEnumerable<int> OwnSkills(bool isLearned) => bar.normalShortcut.skills.Where(slot => slot.skill.isLearned == isLearned)
            .Select(slot => slot.skill.SkillItemNo).Where(Server.Skills.LevelsOf(Dawnblade).Contains);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GamepadAndKeysOperateSkillTreeWithoutLosingUnsavedChoices(bool isPad)
    {
        if (isPad)
            Input.AttachPad(0);
        Enter(level: 28, jobExp: 3000);
        OpenTree();
        // Goes right until the selection lies inside a skill of the tree, for 9 steps at most.
        for (var steps = 0; steps < 9 && EventSystem.Current!.Selected?.GetAbove<SkillTreeNode>() is null; steps++)
            GoRight();
        Confirm();
        Settle();
        // The description now follows the selection, so that the button teaches the selected skill.
        GoRight();
        Confirm();
        // Confirming a skill must move the selection on to the button that teaches it, so that the
        // next press opens the question.
        Assert.Same(Page.descriptionView.levelUpButton.Object, EventSystem.Current!.Selected);
        Confirm();
        Dialog<SkillLevelUpPopupView>();
        Confirm();
        // The selected skill costs 600 of the 3000 points.
        Until(() => Page.jobExpText.Value.EndsWith(" 2,400"), "a plan", seconds: 2);
        Settle();

        // Each step back undoes one thing: the first returns from the button to the skill, the
        // second asks about the unsaved plan, and the third closes that question with the plan
        // intact.
        Cancel();
        Assert.NotNull(EventSystem.Current.Selected?.GetAbove<SkillTreeNode>());
        Cancel();
        Dialog<YesNoCancelDialog>();
        Cancel();
        Settle();
        Assert.EndsWith(" 2,400", Page.jobExpText.Value);
        Cancel();
        // No leaves the tree without saving, so the server must still have no skills for the
        // character.
        Click(Dialog<YesNoCancelDialog>().Object.FindDeep("noButton")!.Get<Button>()!);
        Until(() => Scenes.FindComponent<SkillTreeController>() is null, "the menu", seconds: 5);
        Assert.Empty(OnServer!.Character.Skills);

        void GoRight()
        {
            if (isPad)
                Tap(PadAxis.CrossX, 1);
            else
                Press(KeyCode.RightArrow, 0.03);
        }

        void Confirm()
        {
            if (isPad)
                Tap(PadButton.South);
            else
                Press(KeyCode.Return, 0.05);
        }

        void Cancel()
        {
            if (isPad)
                Tap(PadButton.East);
            else
                Press(KeyCode.Escape, 0.05);
        }
    }

    [Fact]
    public void ContinuousSkillIsActivatedInSkillTreeAndExpires()
    {
        // No job experience is needed, as the skills are given directly and switching one on is
        // not learning.
        Enter(level: 28, jobExp: 0);
        OnServer!.Character.Skills.AddRange([Song, WarmSkin]);
        OpenTree();
        Choose<SkillTreeNode>("Warm skin\nLevel 1");
        Settle();
        Click(Page.descriptionView.levelUpButton);
        // For a learned skill of this kind, the button that otherwise teaches serves as a switch.
        // Its new text shows that the skill is on.
        Until(() => Page.descriptionView.levelUpButtonText.Value == "Switch off", "a warm skin", seconds: 5);
        Assert.Equal(0.25f, OnServer.Bonuses.addDefRate);
        Assert.Contains("Goes on for 120 min", Page.descriptionView.descriptionText.Value);

        // A skill that stays on ends when its time runs out. The message about this also appears while a window is open.
        OnServer.Character.Lasting!.Breath = 0;
        // The time was set to 0 on the server, so the skill ends without a wait of 120 minutes.
        // The bonus of 0.25 must be gone with it.
        Until(() => InformTextWindow.instance.Object.GetAllBelow<Text>().Exists(line => line.Value.StartsWith("Warm skin")), "the end of a warm skin", seconds: 10);
        Assert.Equal(0, OnServer.Bonuses.addDefRate);
    }

    [Fact]
    public void SkillTreeOpensQuestRequiredForSkill()
    {
        const int light = 12;
        Enter(level: 28, jobExp: 3000);
        // Quests 1 to 11 are marked as done, so that the twelfth is the one still missing for the
        // skill.
        foreach (var quest in Enumerable.Range(1, light - 1))
            OnServer!.Character.DoneQuests[quest] = new(2026, 1, 1);
        OnServer!.Character.Skills.Add(Song);
        // The changes are saved and followed by a new login, so that the client loads the quests
        // and skills afresh.
        Server.Characters.Save(OnServer.Character);
        LogOut();
        EnterField();
        OpenTree();
        Choose<SkillTreeNode>("Warm skin");
        Settle();
        Click(Page.descriptionView.levelUpButton);
        // The question about the level may or may not come up before the one about the quest, so
        // it is answered if it is there.
        if (Scenes.FindComponent<SkillLevelUpPopupView>() is { } popup && popup.Exists())
        {
            Settle();
            Click(popup.okButton);
        }
        AnswerYes();
        Until(() => Scenes.FindComponents<GELM.Quest.QuestCellView>().Exists(cell => cell.Object.ActiveInHierarchy
            && cell.Object.GetAllBelow<Text>().Exists(text => text.Value == "One light for home")), "the quest", seconds: 10);
        Settle();
        Leave();
        // Leaving the quest must lead back to the tree and not out to the field.
        Until(() => Page.Exists() && Page.Object.ActiveInHierarchy, "the tree", seconds: 5);
    }

    /// <summary>
    /// Sets the values on the server, saves them for a later login and shows them to the client.
    /// The wait is for the job, without which the tree's tab could not be found.
    /// </summary>
    void Enter(int level, int jobExp)
    {
        EnterField();
        var character = OnServer!.Character;
        character.Level = level;
        character.Job = Dawnblade;
        character.JobExp = jobExp;
        character.Jobs[Dawnblade] = new() { IsOpen = true };
        Server.Characters.Save(character);
        OnServer.ShowStatus();
        Until(() => Own.jobNo == Dawnblade, "the new job", seconds: 5);
    }

    /// <summary>
    /// The skill window opens first, and the tab with the name of the job then leads to the tree.
    /// The tree counts as open when its skills are there.
    /// </summary>
    void OpenTree()
    {
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.SKILL);
        Until(() => Scenes.FindComponents<SkillMenuBar>().Count > 0, "the skills", seconds: 10);
        Settle();
        Choose<FrameCategoryView>("Dawnblade");
        Until(() => Page.Exists() && Scenes.FindComponents<SkillTreeNode>().Count > 0, "the tree", seconds: 10);
        Settle();
    }

    /// <summary>
    /// Closes the tree but not the window around it, so choosing the tab again is enough to build a
    /// fresh one.
    /// </summary>
    void Reopen()
    {
        Scenes.FindComponent<SkillTreeController>()!.Close();
        Settle();
        Choose<FrameCategoryView>("Dawnblade");
        Settle();
    }

    /// <summary>
    /// The label of a skill has its name and level on two lines. The level is the one shown at the
    /// moment, so it changes as the test goes on.
    /// </summary>
    void ChooseLight(int level) => Choose<SkillTreeNode>($"First light\nLevel {level}");

    void LearnMore()
    {
        Click(Page.descriptionView.levelUpButton);
        Agree();
    }

    /// <summary>
    /// Waits until the question has gone, so that a following call cannot pick up the old one.
    /// </summary>
    void Agree()
    {
        Click(Dialog<SkillLevelUpPopupView>().okButton);
        Until(() => !Scenes.FindComponent<SkillLevelUpPopupView>().Exists(), "the end of the question", seconds: 5);
        Settle();
    }

    /// <summary>
    /// Turns the plan into learned skills. Until then, the choices exist in the window alone.
    /// </summary>
    void Submit()
    {
        Click(Page.submitButton);
        AnswerYes();
    }
}
