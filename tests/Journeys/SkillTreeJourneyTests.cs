/// <summary>High jobs learn along a tree, in which a choice can be taken back.</summary>
public sealed class SkillTreeJourneyTests : FieldJourney
{
    const int Dawnblade = 42, LooseEnd = 101010105;
    const int Dusk = 4204, Sunwheel = 4211, Song = 4251, WarmSkin = 4271;

    /// <summary>
    /// Looked up at each use, since closing and reopening the tree replaces the page.
    /// </summary>
    SkillTreeContentView Page => Scenes.FindComponent<SkillTreeContentView>()!;

    /// <summary>
    /// Follows the job experience through a plan, its submission and a step back. Sunwheel and the
    /// first step of the light cost 1,100 together, and Dusk another 1,100, so 3,000 falls to 800
    /// and returns to 1,900 when Dusk is given up.
    /// </summary>
    [Fact]
    public void APlayerLearnsAlongATreeAndThinksAgain()
    {
        Enter(level: 20, jobExp: 3000);
        OpenTree();
        Choose<SkillTreeNode>("Sunwheel");
        LearnMore();
        ChooseLight(level: 1);
        LearnMore();
        // From here the skill goes two ways.
        ChooseLight(level: 2);
        // LearnMore does not fit here: at a fork the button brings up a list of skills instead of
        // the question that Agree answers.
        Click(Page.descriptionView.levelUpButton);
        Until(() => Scenes.FindComponents<SkillMenuBar>().Exists(bar => bar.element?.skill_item_no == Dusk), "both ways", seconds: 5);
        Settle();
        // More than one bar can show the same skill, so the one whose button is enabled is taken.
        Click(Scenes.FindComponents<SkillMenuBar>().Find(bar => bar.element?.skill_item_no == Dusk && bar.button.Enabled)!);
        Click(Scenes.FindComponent<SkillLevelUpContentView>()!.detail.Get<SkillLevelUpDetailView>()!.okButton!);
        Agree();
        // So far this is only a plan on the page; the server learns of it through Submit.
        Assert.EndsWith(" 800", Page.jobExpText.Value);
        Submit();
        // The text showed 800 before the submission already, so the wait also needs the button to
        // accept input again.
        Until(() => !Page.submitButton.GroupState.BlocksInput && Page.jobExpText.Value.EndsWith(" 800"), "new skills", seconds: 20);
        Assert.Equal([4202, Dusk, Sunwheel], OnServer!.Character.Skills.Order());

        // To go the other way it forgets everything and learns the rest again.
        OnServer.Bag.Add(Server.Tables.itemData.Find(LooseEnd)!, 1);
        Reopen();
        ChooseLight(level: 3);
        Click(Page.descriptionView.levelDownButton);
        Agree();
        Assert.EndsWith(" 1,900", Page.jobExpText.Value);
        // Submit is not used, because forgetting first asks for the item to spend and only then
        // for a yes.
        Click(Page.submitButton);
        Until(() => Scenes.FindComponent<TargetItemSelectController>().Exists() && Scenes.FindComponent<ItemCell>().Exists(), "what helps to forget", seconds: 5);
        Settle();
        Click(Scenes.FindComponent<ItemCell>()!);
        Click(Scenes.FindComponent<ItemListContentView>()!.chosen.ButtonArea.GetBelow<Button>(withInactive: false)!);
        AnswerYes();
        Until(() => !OnServer.Character.Skills.Contains(Dusk) && OnServer.Character.Skills.Contains(Sunwheel), "second thoughts", seconds: 20);
        Settle();
        // The item is used up, and the server's experience matches what the page had promised.
        Assert.Equal((1900, 0), (OnServer.Character.JobExp, OnServer.Bag.Free(LooseEnd).Count));
    }

    /// <summary>
    /// Uses the pad to plan a skill and leave. Leaving with an unsent plan must ask first:
    /// cancelling keeps the plan, and "no" drops it without teaching anything.
    /// </summary>
    [Fact]
    public void APadLeadsThroughTheTreeAndNothingIsLostUnasked()
    {
        Input.AttachPad(0);
        Enter(level: 20, jobExp: 3000);
        OpenTree();
        // Nine steps are the limit, so a broken focus order makes the test fail rather than run
        // forever.
        for (var steps = 0; steps < 9 && EventSystem.Current!.Selected?.GetAbove<SkillTreeNode>() is null; steps++)
            Tap(PadAxis.CrossX, 1);
        Tap(PadButton.South);
        Settle();
        // To the right out of the tree, and down to the button.
        for (var steps = 0; steps < 40 && EventSystem.Current!.Selected != Page.descriptionView.levelUpButton.Object; steps++)
        {
            var isInTree = EventSystem.Current.Selected?.GetAbove<SkillTreeNode>() is not null;
            Tap(isInTree ? PadAxis.CrossX : PadAxis.CrossY, isInTree ? 1 : -1);
        }
        Tap(PadButton.South);
        Dialog<SkillLevelUpPopupView>();
        Tap(PadButton.South);
        // The first step costs 500, from 3,000 to 2,500.
        Until(() => Page.jobExpText.Value.EndsWith(" 2,500"), "a plan", seconds: 2);
        Settle();

        // East asks to leave, and a second East cancels that question, so the plan of 2,500 must
        // still be there.
        Tap(PadButton.East);
        Dialog<YesNoCancelDialog>();
        Tap(PadButton.East);
        Settle();
        Assert.EndsWith(" 2,500", Page.jobExpText.Value);
        Tap(PadButton.East);
        // The third East brought the question back, and this time it is answered with no.
        Click(Dialog<YesNoCancelDialog>().Object.FindDeep("noButton")!.Get<Button>()!);
        Until(() => Scenes.FindComponent<SkillTreeController>() is null, "the menu", seconds: 5);
        Assert.Empty(OnServer!.Character.Skills);
    }

    [Fact]
    public void ASkillThatWorksByItselfIsSwitchedWhereItGrows()
    {
        Enter(level: 20, jobExp: 0);
        // The skills are given on the server before the tree is opened, with no experience to
        // spend, so the page has to show them as learned.
        OnServer!.Character.Skills.AddRange([Song, WarmSkin]);
        OpenTree();
        Choose<SkillTreeNode>("Warm skin\nLevel 1");
        Settle();
        // For a learned skill of this kind the level-up button is a switch, and its caption names
        // what the next press would do.
        Click(Page.descriptionView.levelUpButton);
        Until(() => Page.descriptionView.levelUpButtonText.Value == "Switch off", "a warm skin", seconds: 5);
        Assert.Equal(0.25f, OnServer.Bonuses.addDefRate);
        Assert.Contains("Goes on for 120 minutes", Page.descriptionView.descriptionText.Value);
    }

    /// <summary>
    /// Sets level, job and experience on the server and opens the job there. ShowStatus then tells
    /// the client, and the wait keeps the tree from being opened for the old job.
    /// </summary>
    void Enter(int level, int jobExp)
    {
        EnterField();
        var character = OnServer!.Character;
        (character.Level, character.Job, character.JobExp) = (level, Dawnblade, jobExp);
        character.Jobs[Dawnblade] = new() { IsOpen = true };
        Server.Characters.Save(character);
        OnServer.ShowStatus();
        Until(() => Own.jobNo == Dawnblade, "the new job", seconds: 5);
    }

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
    /// Closes the tree alone; the skill menu beneath stays open, so the category can be chosen
    /// again.
    /// </summary>
    void Reopen()
    {
        Scenes.FindComponent<SkillTreeController>()!.Close();
        Settle();
        Choose<FrameCategoryView>("Dawnblade");
        Settle();
    }

    /// <summary>
    /// The level is part of the node's caption, so callers must name the level that is shown at
    /// that moment.
    /// </summary>
    void ChooseLight(int level) => Choose<SkillTreeNode>($"First light\nLevel {level}");

    void LearnMore()
    {
        Click(Page.descriptionView.levelUpButton);
        Agree();
    }

    void Agree()
    {
        Click(Dialog<SkillLevelUpPopupView>().okButton);
        // Another question may follow at once, and its click must not hit the popup that is just
        // closing.
        Until(() => !Scenes.FindComponent<SkillLevelUpPopupView>().Exists(), "the end of the question", seconds: 5);
        Settle();
    }

    void Submit()
    {
        Click(Page.submitButton);
        AnswerYes();
    }
}
