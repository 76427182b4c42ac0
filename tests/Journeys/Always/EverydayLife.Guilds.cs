using GELM;
using GELM.Siege;
using static GuildSkillElement;

// Tasks of the simulated player (errands) as a guild master: in the guild window, in the guild hall and on the guild farm.
public sealed partial class EverydayLife
{
    const int Hall = 30201, Stone = 4610001, Wood = 4610002;

    Guild Looms => Server.Get<Guilds>().Of(Mine)!;

    (string name, Action run)[] ForTheGuild =>
    [
        ("looks around in the guild's window", () =>
        {
            OpenGuild(Pick(["", "Members", "Actions", "Guardians"]));
            PressAnything(12);
        }),
        ("writes on the guild's board", WriteOnBoard),
        ("gives wool to the guild", GiveToGuild),
        ("lets the guild learn", TeachGuild),
        ("looks after the guild's guardian", KeepGuardian),
        ("looks for members", LookForMembers),
        ("looks for allies", LookForAllies),
        ("makes furniture in the hall", WorkInHall),
        ("works on the guild's farm", WorkOnFarm),
    ];

    /// <summary>Opens a page of the guild window. Before that, the player's guild gets everything that its pages need.</summary>
    void OpenGuild(string page)
    {
        FormGuild();
        Looms.Level = Math.Max(Looms.Level, 2);
        Looms.Points = Math.Max(Looms.Points, 20000);
        Server.Get<Guilds>().Save(Looms);
        Look(MainMenuExec.UIManagerKind.GUILD);
        Window<GuildWholeContentView>();
        if (page.Length > 0)
            Choose<Button>(page);
    }

    void WriteOnBoard()
    {
        OpenGuild("Board");
        Click(Window<GuildBulletinBoardContentView>().commentButton);
        var page = Window<GuildMessageContentView>();
        var text = $"Who brings rope? {_errand}";
        page.messegeField.SetText(text);
        Settle();
        Click(page.sendButton);
        Until(() => Scenes.FindComponents<GuildBulletinBoardBar>().Exists(bar => bar.guildMessageElement.message == text), "what was written", seconds: 10);
        Leave();
    }

    void GiveToGuild()
    {
        Give(Wool, 5);
        OpenGuild("Actions");
        var points = Looms.Points;
        Act("Give items for guild points");
        var page = Window<ItemSellContentView>();
        Choose<ItemCell>("Lost wool");
        Choose<Button>("Add");
        Click(page.buyButton);
        Click(Dialog<YesNoDialogMultiBlock>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => Looms.Points > points, "points for the guild", seconds: 10);
        Leave();
        Leave();
    }

    void TeachGuild()
    {
        OpenGuild("");
        Click(Window<GuildWholeContentView>().changeSkillButton);
        var page = Window<GuildSkillContentView>();
        Click(Pick(Scenes.FindComponents<GuildSkillBar>().FindAll(bar => bar.button is { } button && UIUtil.IsVisible(button))).button!);
        Settle();
        foreach (var button in (Button[])[page.rightButton, page.leftButton])
        {
            if (!UIUtil.IsVisible(button) || !button.Interactable)
                continue;
            Click(button);
            Pass(2);
            if (Scenes.FindComponent<SelectValueDialog>() is { } question)
                Click(question.Object.FindDeep("yesButton")!.Get<Button>()!);
            Pass(2);
        }
        Leave();
    }

    /// <summary>Summons a guardian for the guild, or feeds the existing one.</summary>
    void KeepGuardian()
    {
        FormGuild();
        Looms.Skills[SkillKind.GUARDIAN] = 1;
        // Only summoning needs these items. Otherwise they would stay in the bag until it is too heavy for anything else.
        if (Looms.Guardians.Count == 0)
        {
            foreach (var item in Tables.guildGuardianData.elements[0].items)
                Give(item.no, item.amount);
        }
        else
        {
            // Begins again with level 1, because a guardian of the highest level cannot be fed.
            Looms.Guardians[0].Exp = 0;
        }
        OpenGuild("Guardians");
        var dens = Window<GuildGuardianCageContentView>();
        if (Looms.Guardians.Count > 0)
        {
            var exp = Looms.Guardians[0].Exp;
            Click(dens.levelUpButton);
            var popup = Window<GuildGuardianLevelUpPopupView>();
            Scenes.FindComponent<CountInput>()!.nowCount = 1;
            Click(popup.submitButton);
            AnswerYes();
            Until(() => Looms.Guardians[0].Exp > exp, "a guardian that has grown", seconds: 10);
            Leave();
            return;
        }
        Choose<Button>("Summon");
        var page = Window<GuildGuardianSummonSelectContentView>();
        if (page.submitButtonText.Value != "Summon")
        {
            Click(page.submitButton);
            var things = Window<GuildGuardianSummonDeliveryPopupView>();
            foreach (var bar in Scenes.FindComponents<GuildGuardianSummonDeliveryBar>().FindAll(bar => bar.Object.ActiveInHierarchy))
                bar.countInput.nowCount = int.MaxValue;
            Click(things.submitButton);
            Until(() => page.submitButtonText.Value == "Summon", "all that it asks for", seconds: 10);
            Settle();
        }
        Click(page.submitButton);
        Until(() => Looms.Guardians.Count > 0, "a guardian", seconds: 10);
        Leave();
    }

    /// <summary>Begins or ends the guild's search for new members.</summary>
    void LookForMembers()
    {
        FormGuild();
        Call("Garland");
        Choose<Button>("Members wanted");
        var amount = Looms.Recruit.Amount;
        Click(Window<GuildRecruitSettingContentView>().recruiteButton);
        Until(() => Looms.Recruit.Amount != amount, "the search", seconds: 10);
        Leave();
    }

    /// <summary>
    /// Founds an alliance. If the player's guild already has one, opens the alliance to applications of other guilds, or closes it again.
    /// </summary>
    void LookForAllies()
    {
        FormGuild();
        GrowTo(Math.Max(Mine.Level, 30));
        Greet("Bastion");
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            return Scenes.FindComponent<YesNoDialog>() is not null || Scenes.FindComponent<RuleContentView>() is not null;
        }, "what Bastion offers", seconds: 30);
        // If the guild has no alliance, a dialog asks whether to found one. During a siege, it asks instead whether to travel to the forts.
        if (Scenes.FindComponent<YesNoDialog>() is not null)
        {
            AnswerYes();
            Until(() => Own.alliNo > 0 && IsPlaying, "an alliance", seconds: 60);
            return;
        }
        Choose<FrameCategoryView>("Alliance");
        var told = Messages.Count;
        var page = Window<AllianceContentView>();
        Until(() => page.recruitButton.Interactable, "what a master may do", seconds: 10);
        Click(page.recruitButton);
        Until(() => Messages.Count > told, "an answer", seconds: 10);
        Leave();
    }

    void GoToHall()
    {
        OpenGuild("Actions");
        if (Looms.House is null)
        {
            Act("The guild hall");
            Click(Window<ContractConfirmContentView>().decideButton);
            Until(() => Looms.House is not null, "a hall", seconds: 10);
            OpenGuild("Actions");
        }
        Act("The guild hall");
        AnswerYes();
        Until(() => Net.channelFieldNo == Hall && IsPlaying, "the hall");
        Call("Hob");
    }

    /// <summary>Starts making a chair in the guild's workshop, or collects the finished one.</summary>
    void WorkInHall()
    {
        GoToHall();
        if (Looms.House!.Crafts.Count > 0)
        {
            foreach (var work in Looms.House.Crafts.Values)
                work.End = Server.Now;
            Leave();
            Call("Hob");
            Settle();
            Click(Scenes.FindComponents<GuildRoomFarmBar>().Find(UIUtil.IsVisible)!.button);
            Until(() => Looms.House.Crafts.Count == 0, "an empty bench", seconds: 10);
            Leave();
            return;
        }
        Looms.House.Stock[Stone] = Looms.House.Stock[Wood] = 50;
        Choose<Button>("Make furniture");
        Choose<GuildChoiceBar>("Tables and seats");
        Choose<Button>("Make it");
        AnswerYes();
        Until(() => Looms.House.Crafts.Count > 0, "the work", seconds: 10);
        Leave();
    }

    /// <summary>Plants a plot on the guild's farm, or harvests it.</summary>
    void WorkOnFarm()
    {
        GoToHall();
        if (Looms.Rentals.Count == 0)
        {
            Choose<GuildRoomFarmBar>("Nothing rented");
            Click(Window<GuildRoomFarmRentalContentView>().okButton);
            AnswerYes();
            Until(() => Looms.Rentals.Count > 0, "a farm", seconds: 10);
            Settle();
        }
        Choose<GuildRoomFarmBar>("Larkfoot Terraces");
        AnswerYes();
        Until(() => Net.channelFieldNo != Hall && IsPlaying, "the farm");
        foreach (var plot in Looms.Farms.Values.SelectMany(farm => farm.Plots).Where(plot => plot.Seed > 0))
            plot.Ripe = Server.Now;
        Until(() => IsFree, "a free moment", seconds: 10);
        TurnTo("Field");
        var page = Window<GuildFarmFieldContentView>();
        Pass(1);
        if (page.beforePlant.Active)
        {
            Click(page.seedSelectButton);
            Click(Window<GuildFarmFieldSeedBuyContentView>().okButton);
            AnswerYes();
            Until(() => page.afterPlant.Active, "a planted field", seconds: 10);
        }
        else
        {
            Click(page.harvestButton);
            // If the connection was lost after the harvest and before the clearing, the game says that nothing is left, and clears the plot.
            Until(() => Scenes.FindComponent<ItemListContentView>() is not null || Scenes.FindComponent<OkDialog>() is not null, "the harvest", seconds: 10);
            if (Scenes.FindComponent<ItemListContentView>() is not null)
            {
                Choose<Button>("Take everything");
                Pass(2);
                // The list stays open if the bag had no room for everything.
                if (Scenes.FindComponent<ItemListContentView>() is not null)
                    Leave();
            }
        }
        Leave();
    }
}
