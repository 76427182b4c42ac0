using Morvik.Context.PlayerPrefsService;

/// <summary>Tutorials teach players what they cannot learn from the windows themselves.</summary>
public sealed class LessonJourneyTests : BagJourney
{
    const int WeekInTheWind = 2857, PatchPocket = 1017011;

    [Fact]
    public void TutorialCollectsAchievementRewardsAndEnlargesBag()
    {
        EnterField();
        Settle();
        Give(PatchPocket, 2);
        var me = OnServer!.Character;
        var places = BagSize.Places.Of(OnServer.Character, Server);
        Server.Accounts.Of(me).Created = Server.Now - TimeSpan.FromDays(7);
        Deeds.Look(OnServer);
        Until(() => me.Achievements.Contains(WeekInTheWind), "a week", seconds: 5);
        Learn(TutorialActionElement.ActionType.AchieveAutoReceiveOpen, []);
        Assert.Equal((places + 30, 0), (BagSize.Places.Of(me, Server), Count(PatchPocket)));
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void TutorialPutsMissingSkillOnShortcutBar()
    {
        const int leafSweep = 101;
        EnterField();
        Settle();
        var bar = ShortCutManager.m_inst!;
        Assert.True(bar.normalShortcut.IsRegistered(leafSweep));
        bar.RemoveMatchSkill(skill => skill.skill_item_no == leafSweep);
        Learn(TutorialActionElement.ActionType.SkillShortcut, []);
        Assert.True(bar.normalShortcut.IsRegistered(leafSweep));
    }

    [Fact]
    public void ShortcutTutorialScrollsToItem()
    {
        EnterField();
        Settle();
        var things = Server.Tables.itemData.values.Where(item => item is { itemKind: ItemElement.NewItemKind.USE, maxStack: >= 20 }).Take(45).ToArray();
        foreach (var thing in things)
            Give(thing.itemNo, thing == things[^1] ? 20 : 1);
        Learn(TutorialActionElement.ActionType.SkillShortcut, []);
        Assert.NotNull(ShortCutManager.m_inst!.normalShortcut.GetRegistedItemInstance(things[^1].itemNo));
    }

    [Fact]
    public void SkillTutorialSuggestsNewSkillBeforeUpgradingKnownOne()
    {
        const int deepBreath = 111;
        EnterField();
        Settle();
        GrowTo(5);
        var me = OnServer!.Character;
        me.JobExp = 1000;
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.jobExperience == me.JobExp, "job experience", seconds: 5);
        Learn(TutorialActionElement.ActionType.SkillLearn, [], () => Scenes.FindComponent<YesNoDialog>() is not null);
        AnswerYes();
        Until(() => me.Skills.Count > 0, "a skill", seconds: 5);
        Assert.Equal([deepBreath], me.Skills);
    }

    [Fact]
    public void RefiningLessonWaitsForAwakenedWeapon()
    {
        const int tidecutter = 2010012, words = 27, lesson = 28;
        EnterField();
        Settle();
        var weapon = Server.Items.Find(OnServer!.Character, OnServer.Character.Worn[EquipListResponsePacket.EquipParts.Right])!;
        weapon.No = tidecutter;
        Server.Items.Save(weapon);
        GrowTo(18);
        LookIntoTheBag();
        CharacterConfig.TutorialFinish(words, isFinish: false);
        CharacterConfig.TutorialFinish(lesson, isFinish: false);
        GameSystem.inst.tutorialFlowManager.NotifyAchieveClear(1424);
        Pass(20);
        Assert.Null(GameSystem.inst.tutorialFlowManager.currentTutorialTask);
        weapon.Arousals = 1;
        Server.Items.Save(weapon);
        LookIntoTheBag();
        Until(() => Talk.Exists(), "the words about refining", seconds: 20);
    }

    [Theory]
    [InlineData("a fall")]
    [InlineData("a broken line")]
    public void TutorialTextInterruptedByDeathOrDisconnectionIsRepeated(string interruption)
    {
        const int parcelInTheBag = 3;
        EnterField();
        Settle();
        CharacterConfig.TutorialFinish(parcelInTheBag, isFinish: false);
        GameSystem.inst.tutorialFlowManager.StartTutorial(GlobalResources.instance.tutorialActionData.Find(parcelInTheBag)!);
        Until(() => Talk.Exists(), "the words", seconds: 20);
        Settle();
        if (interruption == "a fall")
        {
            Fall();
            Click(Dialog<GELM.HomePointReturnDialog>().returnButton);
            AnswerYes();
            Until(() => !Own.isDead, "the town");
        }
        else
        {
            OnServer!.Session.End();
            Until(() => !Net.isLogin, "a broken line", seconds: 30);
        }
        Assert.False(Talk.Exists());
        Until(() => Talk.Exists(), "the words again", seconds: 60);
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            return IsFree;
        }, "the street", seconds: 20);
        Assert.True(CharacterConfig.TutorialFinish(parcelInTheBag));
    }
}
