using GELM;
using static EquipListResponsePacket;

/// <summary>A weapon that the character wears can be improved in every way that smiths offer.</summary>
public sealed class SmithyJourneyTests : BagJourney
{
    const int Blade = 2010011, Tidecutter = 2010012, EmberCleaver = 2010013, Spool = 4030013,
        Thimble = 4010061, LampDust = 4010031, RiftStone = 4030021, Crystal = 4030031, NightThread = 4030051;

    Character Me => OnServer!.Character;
    LocalServer.Item Worn => Server.Items.Find(Me, Me.Worn[EquipParts.Right])!;

    [Fact]
    public void EquippedWeaponCanBeAwakenedAndRefinedSeveralTimesInRow()
    {
        EnterField();
        Settle();
        var blade = Worn;
        blade.No = Tidecutter;
        Server.Items.Save(blade);
        Me.Level = 20;
        Me.Money = 20000;
        OnServer!.ShowStatus();
        foreach (var (item, count) in new[] { (Blade, 2), (EmberCleaver, 1), (Spool, 20), (RiftStone, 9), (Crystal, 9), (Thimble, 9), (LampDust, 9) })
            Give(item, count);
        var strength = OnServer.Status.inRevisionSTR;

        OpenBag();
        Command(Tidecutter, "Awaken");
        Confirm("Awaken it now? Times: 3.");
        // A second dialog warns that the cleaver, which would be used up, is better than the blade.
        Until(() => Scenes.FindComponent<YesNoDialog>()?.messageText.Value.Contains("used up for: Ember cleaver") is true, "another question", seconds: 5);
        AnswerYes();
        Until(() => Worn.Arousals == 3 && Messages.Contains("It is awake!"), "three awakenings", seconds: 30);
        Assert.Equal((strength + 3, 3, 3, 0), (OnServer.Status.inRevisionSTR, Count(RiftStone), Count(Crystal), Count(Blade) + Count(EmberCleaver)));

        CommandBehindMore(Tidecutter, "Refine");
        Confirm("★1");
        Until(() => Messages.Exists(message => message.Contains("★0 → ★1")), "two refinings", seconds: 30);
        Assert.Equal((2, 1, 7), (Worn.RefineLevel, Count(Thimble), Count(LampDust)));

        // The third refinement needs more materials than the player has, and the message lists them.
        CommandBehindMore(Tidecutter, "Refine");
        Until(() => Messages.Exists(message => message.Contains("<color=red>Tidecutter Lv3</color>")
            && message.Contains("<color=red>Kite tail x4 (0)</color>")), "what is missing", seconds: 5);
        Leave();
    }

    [Theory]
    [InlineData(TutorialActionElement.ActionType.EquipArousal)]
    [InlineData(TutorialActionElement.ActionType.EquipRefine)]
    [InlineData(TutorialActionElement.ActionType.EquipLimitOver)]
    public void TutorialsGuidePlayerThroughAwakeningRefiningAndLimitBreak(TutorialActionElement.ActionType kind)
    {
        EnterField();
        Settle();
        var blade = Worn;
        blade.No = Tidecutter;
        blade.Arousals = kind == TutorialActionElement.ActionType.EquipArousal ? 0 : 1;
        blade.Level = 10;
        Server.Items.Save(blade);
        Me.Level = 30;
        Me.Money = 200_000;
        OnServer!.ShowStatus();
        foreach (var (item, count) in new[] { (Blade, 2), (Spool, 20), (RiftStone, 9), (Crystal, 9), (Thimble, 9), (LampDust, 9), (NightThread, 9) })
            Give(item, count);
        Until(() => Own.playerStatus.level == 30, "the level", seconds: 5);
        // The game looks at the equipment again whenever a window has closed.
        OpenBag();
        Leave();
        // The tutorial stops before the awakening, because the item would lose its upgrade levels. The player has to confirm this.
        var isAsked = kind == TutorialActionElement.ActionType.EquipArousal;
        Learn(kind, ["0", "true"], isAsked ? () => Scenes.FindComponent<YesNoDialog>() is not null : null);
        if (isAsked)
        {
            AnswerYes();
            FollowTheHand();
        }
        Assert.True(kind switch
        {
            TutorialActionElement.ActionType.EquipArousal => Worn.Arousals == 1,
            TutorialActionElement.ActionType.EquipRefine => Worn.RefineLevel > 0,
            _ => Worn.LimitOverLevel > 0,
        }, string.Join('|', Messages));
        Until(() => IsFree, "the street", seconds: 5);
    }

    [Fact]
    public void EvolvedWeaponStaysEquippedAndIsVisibleToOthers()
    {
        EnterField();
        Settle();
        var guest = Invite("Suli");
        Me.Level = 5;
        Me.Money = 500;
        OnServer!.ShowStatus();
        var blade = Worn;
        blade.Level = 5;
        Server.Items.Save(blade);
        Give(Thimble, 6);
        Give(LampDust, 3);
        Until(() => Own.playerStatus.level == 5, "the level", seconds: 5);

        Visit("Tolla");
        Until(() => Scenes.FindComponent<MenuWindowBase>() is not null, "the smith's menu", seconds: 5);
        var smith = Scenes.FindComponent<MenuWindowBase>()!.buttonList.ConvertAll(button => button.Object.GetBelow<Text>()!);
        // Only improvements for which the character's level is too low are greyed out, and the required level is shown.
        Assert.Contains(smith, work => work.Value == "Evolve");
        Assert.All(smith, work => Assert.Equal(work.Value.Contains(" Lv"), work.Alpha < 1));
        Choose<Button>("Evolve");
        Window<ItemListContentView>();
        Command(Blade, "Evolve");
        Click(Window<EquipEvolutionContentView>().evolutionButton);
        AnswerYes();
        Until(() => Messages.Contains("This is what has become of Leaf blade:"), "the evolution", seconds: 20);
        Assert.Equal((blade.Uid, Tidecutter), (Worn.Uid, Worn.No));
        Until(() => Own.avatarDisplay.rightweapon_id_org == Tidecutter, "the new blade in the hand", seconds: 5);
        Until(() => guest.Heard<EquipReloadResponse>().Exists(look => look.Weapon1ItemNo == Tidecutter), "what the guest sees", seconds: 5);

        // The window closes, because no remaining item can evolve. The player returns to the smith's menu and then to the game.
        Until(() => Scenes.FindComponent<FrameWindowController>() is null, "the end of the list", seconds: 5);
        Leave();
        Until(() => IsFree, "the street", seconds: 5);
    }

    void Confirm(string bill)
    {
        Click(Dialog<CountInputDialog>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Assert.Contains(bill, Dialog<YesNoDialog>().messageText.Value);
        AnswerYes();
    }
}
