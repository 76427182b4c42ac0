using GELM;
using GELM.IntegrateEquip;
using Morvik.Context.PlayerPrefsService;

// Errands: the tasks that the simulated player can do. Each errand first provides the items, levels and NPCs that it needs.
public sealed partial class EverydayLife
{
    const int Town = 10001, Crosswind = 10004, Home = 30101;

    (string name, Action run)[] Errands =>
    [
        ("drinks something", Drink),
        ("fights", Hunt),
        ("walks to the next field", WalkOn),
        ("buys tea", () => Shop("Marigold", "Buy", () => Buy("Dew tea"))),
        ("sells wool", () =>
        {
            Give(Wool, 3);
            Shop("Brannock", "Sell", SellWool);
        }),
        ("moves biscuits between bag and storage", UseStorage),
        ("puts on the best", Dress),
        ("lays out the bar", LayOutBar),
        ("writes to a friend", Write),
        ("goes about with a friend", FormParty),
        ("sees who goes about with him", SeeParty),
        ("takes a friend into the guild", FormGuild),
        ("goes home", GoHome),
        ("has his hair done", GoToHairdresser),
        ("dresses up", DressUp),
        ("tidies his wardrobe", TidyWardrobe),
        ("takes part in the contest", TakePartInContest),
        ("asks Bobbin", AskHousekeeper),
        ("furnishes his home", Furnish),
        ("visits a friend", VisitFriend),
        ("rides", Ride),
        ("takes a pet along", TakePet),
        ("talks with somebody", Chat),
        ("opens some window", OpenWindow),
        ("presses this and that", () => PressAnything(15)),
        ("leaves the game and comes back", () =>
        {
            LogOut();
            EnterField();
        }),
        ("has a thing improved", Improve),
        ("takes another job", TakeJob),
        ("sees a friend again", LookAgain),
        ("is called away", BeCalledAway),
        ("is taught something", TakeLesson),
        ("stands about", () => Pass(40)),
        .. WithGear,
        .. InFarPlaces,
        .. ForTheGuild,
        .. InRooms,
        .. Pastimes,
        .. AtShops,
    ];

    /// <summary>Makes room in the bag, gives the player money for the next errands, and ends the lesson of the last one.</summary>
    void Tidy()
    {
        SetLearned(GlobalResources.instance.tutorialActionData.elements, isLearned: true);
        GameSystem.inst.tutorialFlowManager.Reset();
        if (OnServer is not { } me)
            return;
        foreach (var pile in me.Bag.Free(Wool).ToArray())
            me.Bag.Take(pile, pile.Count);
        Mine.Money = Math.Max(Mine.Money, 5000);
        me.ShowStatus();
    }

    void WalkOn()
    {
        // Leaves out locked portals. Houses have no portals at all, and some maps are unlocked only at the end of a story.
        if (SceneManager.portalManager.Portal.FindAll(portal => portal.m_unlockPortal).ConvertAll(portal => portal.m_toFieldNo).FindAll(OpenFields.Contains) is { Count: > 0 } ways)
            GoThroughPortal(Pick(ways));
        else
            GoTo(Town);
    }

    void GetOff()
    {
        if (!Own.isMounted)
            return;
        Until(() => Clock.Now > Own.mountCoolEndTime, "the end of a short rest", seconds: 10);
        Own.UseMount();
        Until(() => !Own.isMounted, "solid ground", seconds: 10);
        Settle();
    }

    /// <summary>Ends a transformation into an owl, because owls cannot wear gear, have pets or ride, and smiths turn them away.</summary>
    void BeOneself()
    {
        Me.TakeOwnShape();
        Until(() => !Own.isTransformed, "the own face", seconds: 10);
    }

    void GoTo(int field) => GoTo(Places.At(Server, field, entrance: 0));

    void GoTo(Place place)
    {
        if (Net.channelFieldNo == place.Field)
            return;
        Travel.Send(Me, place);
        Until(() => Net.channelFieldNo == place.Field && IsPlaying && IsFree, $"field {place.Field}");
        Settle();
    }

    /// <summary>Opens a window of the main menu. Some windows cannot be opened before and during fights with special rules.</summary>
    void Look(MainMenuExec.UIManagerKind kind)
    {
        if (!MainMenuExec.GetEnable(kind) || SceneManager.inst.isStatusRestrictField)
            GoTo(Town);
        // Closes the daily news, which may have opened by itself.
        for (var end = Clock.Now + 10; !IsFree && Clock.Now < end;)
            Leave();
        MainMenuExec.CreateUIManager(kind);
        Settle();
    }

    ItemListContentView OpenThings()
    {
        Look(MainMenuExec.UIManagerKind.ITEM_BAG);
        Until(() => Scenes.FindComponent<ItemListContentView>() is { itemList.displayItemUniqueNoCount: > 0 }, "the bag", seconds: 5);
        Settle();
        return Scenes.FindComponent<ItemListContentView>()!;
    }

    void Drink()
    {
        var drink = Pick(Tables.itemData.FindAll(item => item.itemsubKind == ItemElement.NewItemSubKind.RECOVERY && item.isShortCut > 0
            && !item.script.StartsWith(Afflictions.Remedy, StringComparison.Ordinal)));
        Note(drink.jpName);
        // Goes to town first, because whoever comes from a duel recovers on the way, and could drink nothing afterwards.
        if (Me.Field.Rules is not { heal_item_use: true } || !MainMenuExec.GetEnable(MainMenuExec.UIManagerKind.ITEM_BAG))
            GoTo(Town);
        Give(drink.itemNo, 1);
        Me.Hurt(Me.Hp / 2, Server.Time);
        Me.SetSp(0);
        Me.ShowStatus();
        var had = Count(drink.itemNo);
        var things = OpenThings();
        Click(things.SearchInputField);
        Input.Type(drink.jpName);
        Settle();
        Click(things.itemList.dispAreaCellDic.Values.First(cell => cell.Item.itemNo == drink.itemNo));
        Choose<Button>("Use");
        // Simple potions are used at once; other items ask for confirmation.
        Pass(1);
        Press("Yes");
        Until(() => Count(drink.itemNo) < had, drink.jpName, seconds: 10);
        Leave();
    }

    void Hunt()
    {
        GoTo(Meadow);
        // Earlier random clicks may have switched the shortcut bar to gestures, or to a page without the attack.
        if (ShortCutManager.m_inst is { Mode: not ShortcutMode.Transform } bar)
        {
            bar.Mode = ShortcutMode.Normal;
            bar.ShortCutChange(0);
        }
        for (var n = 0; n < 3; n++)
            Fight(Dewbell);
    }

    void Shop(string keeper, string what, Action act)
    {
        Call(keeper);
        Choose<Button>(what);
        act();
        Leave();
        Leave();
    }

    /// <summary>Talks to an NPC until a menu or a window opens.</summary>
    void Call(string name)
    {
        Greet(name);
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            return Scenes.FindComponent<MenuWindowBase>() is not null || Scenes.FindComponent<FrameWindowController>() is not null;
        }, $"what {name} offers", seconds: 30);
    }

    void Greet(string name) => Greet(Tables.npcData.FindAll(person => person.name == name)[0]);

    /// <summary>
    /// Starts a dialogue with an NPC on any map. The player is placed right in front of the NPC, because a spot two steps away may already
    /// be inside a house.
    /// </summary>
    void Greet(NPCElement person)
    {
        GoTo(new Place(person.fieldNo, 0, InFrontOf(person), 0));
        TurnTo(person.name);
    }

    static Vector3 InFrontOf(NPCElement person) => person.position + Vector3.Transform(0.7f * Vector3.UnitZ, Angles.Yaw(person.directionY));

    /// <summary>
    /// Starts a dialogue with an NPC, or uses an object nearby. This takes up to three tries: other characters may be in the way, and the
    /// first tap on a hidden main screen only makes the screen visible again.
    /// </summary>
    void TurnTo(string name)
    {
        for (var tries = 0; tries < 3 && !NPCController.isMeeting; tries++)
        {
            var partner = Approach(name);
            // Whoever stands nearer than this NPC could also stand before it in the picture, and would be tapped instead.
            if (Own.FindTalkPartner() != partner)
            {
                Me.Warp(InFrontOf(partner.NpcElement));
                Pass(0.5);
                partner = Approach(name);
            }
            // The key talks to the NPC whose name is shown, which may still be another one for a moment.
            Pass(0.3);
            if (Own.FindTalkPartner() == partner)
                Press(KeyCode.F, 0.05);
            else
                Tap(partner);
            Pass(1.5);
        }
    }

    void SellWool()
    {
        var had = Count(Wool);
        var sale = Window<ItemSellContentView>();
        sale.left.itemList.SelectItem(sale.left.itemList.GetItems(Wool)[0].itemUniqueNo, true);
        Settle();
        Choose<Button>("Add");
        Click(sale.buyButton);
        Click(Dialog<YesNoDialogMultiBlock>().Object.FindDeep("yesButton")!.Get<Button>()!);
        Until(() => Count(Wool) < had, "the sale", seconds: 5);
    }

    List<ItemElement> Gear => Tables.itemData.FindAll(item => (item.isArmor || item.isWeapon) && IsFit(item));

    bool IsFit(ItemElement gear) => gear.equipLv <= Mine.Level && Equipping.IsFor(Mine.Job, gear, Server);

    void Dress()
    {
        BeOneself();
        // Leaves fights against other players, because players cannot change clothes there.
        if (Me.Field.IsBattle)
            GoTo(Town);
        for (var n = 0; n < 3; n++)
            Give(Pick(Gear).itemNo, 1);
        Look(MainMenuExec.UIManagerKind.EQUIP);
        var page = Window<EquipContentView>();
        Until(() => page.recommendButton.Object.ActiveInHierarchy, "the equipment", seconds: 5);
        Settle();
        var told = Messages.Count;
        Click(page.recommendButton);
        Until(() => Messages.Count > told || Scenes.FindComponent<YesNoDialog>() is not null, "what would be better", seconds: 5);
        if (Messages.Count == told)
            AnswerYes();
        Pass(3);
        Leave();
    }

    void LayOutBar()
    {
        Look(MainMenuExec.UIManagerKind.SKILL);
        // Closes the skill tree, which opens first if the character has an advanced job.
        if (Scenes.FindComponent<SkillTreeController>() is not null)
            Leave();
        Choose<FrameCategoryView>("Your bar");
        Until(() => Scenes.FindComponent<ShortcutEditBar>() is not null, "what can lie on the bar", seconds: 10);
        for (var n = 0; n < 3; n++)
        {
            Settle();
            Click(Pick(Scenes.FindComponents<ShortcutEditTabBar>().FindAll(UIUtil.IsVisible)));
            Settle();
            Click(Pick(Scenes.FindComponents<ShortcutEditBar>().FindAll(UIUtil.IsVisible)));
            Settle();
            Click(UIManager.inst.mainUI!.skillTouchButtons[_chance.Next(1, 4)]);
            Settle();
            if (Scenes.FindComponent<YesNoDialog>() is not null)
                AnswerYes();
        }
        Pass(5);
        Dialog<ShortcutEditWindow>().OnBackKey();
        Dialog<FrameWindow>().OnBackKey();
        Until(() => IsFree, "the field", seconds: 5);
    }

    MailCreateContentView TakePaper()
    {
        Look(MainMenuExec.UIManagerKind.MAIL);
        Window<MailListContentView>();
        Until(() => Scenes.FindComponent<AchieveMessage>() is null, "the end of a notice", seconds: 20);
        Choose<Button>("Write");
        return Window<MailCreateContentView>();
    }

    void Write()
    {
        var friend = Friend;
        var page = TakePaper();
        Click(page.toSelectButton);
        Window<PlayerSelectContentView>();
        Choose<PlayerListCommandCellView>(Server.Characters.Find(friend.No)!.Name);
        Click(Window<PlayerSelectContentView>().decideButton);
        Until(() => Scenes.FindComponent<PlayerSelectContentView>() is null, "the letter", seconds: 5);
        Settle();
        page.titleInput.Text = "Kites";
        page.messageInput.SetText("They are up!");
        Pass(4);
        Click(page.sendButton);
        AnswerYes();
        Until(() => !page.Exists(), "a letter on its way", seconds: 10);
        Leave();
    }

    /// <summary>Brings the friend to the player's position, and returns the friend.</summary>
    Guest Meet()
    {
        var friend = Friend;
        if (Server.World.Find(friend.No) is { } other && (other.Field != Me.Field || Vector3.Distance(other.Position, Me.Position) > 10))
        {
            // Revives a dead friend here, who would otherwise wake up in town.
            if (!other.IsAlive)
                other.Revive(100);
            other.Character.Channel = Me.Field.Channel;
            Travel.Send(other, new Place(Me.Field.No, 0, Me.Position, 0));
            // Postpones the next greeting, which would take a friend who is changing maps for one who has left the game.
            _greeted = Clock.Now;
            friend.ComeBack(isLogin: false);
        }
        return friend;
    }

    void FormParty()
    {
        GoTo(Town);
        var friend = Meet();
        if (Server.Get<Parties>().Of(Mine) is not null)
            return;
        AskFriend("Invite to your party");
        // Waits for a fixed time instead of for the invitation, because a friend who has been invited before gets no new one.
        Pass(2);
        friend.Send(new PartyInviteAnswerRequest(Own.playerNo, true));
        Until(() => PartyManager.inst!.memberInfoS.Length == 2, "a companion", seconds: 5);
        Leave();
    }

    void SeeParty()
    {
        FormParty();
        Look(MainMenuExec.UIManagerKind.PARTY);
        Window<PartyInfoContentView>();
        PressAnything(6);
        Leave();
    }

    void FormGuild()
    {
        GoTo(Town);
        Meet();
        if (Server.Get<Guilds>().Of(Mine) is null)
        {
            var level = Mine.Level;
            Found(Me, $"Looms{_errand}");
            GrowTo(Math.Max(level, Mine.Level));
        }
        if (Server.Get<Guilds>().Of(Friend.No) is not null)
            return;
        Until(() => Own.guildName.Length > 0, "the guild", seconds: 10);
        AskFriend("Guild invitation");
        Pass(2);
        _friend!.Send(new GuildInviteAnswerRequest(Own.playerNo, Server.Get<Guilds>().Of(Mine)!.Id, true));
        Until(() => Server.Get<Guilds>().Of(_friend.No) is not null, "a member", seconds: 5);
        Leave();
    }

    void AskFriend(string what)
    {
        PlayerProfile.open(Friend.No, null);
        Window<ProfileContentView>();
        Choose<Button>("Actions");
        Act(what);
        Click(Window<FriendApplyContentView>().ApplyButton);
    }

    void TakeJob()
    {
        // Random clicks may have changed the character's job to one of another line, from which the jobs of this errand cannot be reached.
        if (Array.IndexOf(_jobs, Mine.Job) + 1 is var place && (place == _jobs.Length || place == 0 && Mine.Job > 1))
            return;
        var next = _jobs[place];
        var setting = Tables.secondFeatureSettingData.Find(next);
        BeOneself();
        GoTo(Town);
        GrowTo(Math.Max(Mine.Level, setting?.unlockLevel ?? Tables.constData.firstJobChangeLevel));
        Mine.Skills.AddRange(Server.Skills.LevelsOf(Mine.Job).Except(Mine.Skills));
        Own.StartTask(ShortCutManager.m_inst!.ShortcutSkillLearningCheck());
        Mine.JobExp = Math.Max(Mine.JobExp, 2000);
        foreach (var (item, count) in setting?.unlockItemDict ?? [])
            Give(item, count);
        Me.ShowStatus();
        Greet("Liselot");
        Until(() =>
        {
            Talk?.OnBackGroundButton();
            Press("Yes");
            return Scenes.FindComponent<JobChangeContentView>() is not null;
        }, "the jobs", seconds: 30);
        Settle();
        var name = Tables.jobData.FindByJobID(next)!.name;
        Click(Scenes.FindComponents<JobCell>().Find(cell => cell.Object.ActiveInHierarchy && cell.Object.GetAllBelow<Text>().Exists(text => text.Value == name))!);
        Settle();
        Click(Scenes.FindComponent<JobChangeContentView>()!.jobChangeButton);
        Pass(2);
        if (Scenes.FindComponent<JobUnlockContentView>() is { } unlock)
            Click(unlock.unlockButton);
        Pass(1);
        if (Scenes.FindComponent<YesNoDialog>() is not null)
            AnswerYes();
        Until(() => Own.jobNo == next, name, seconds: 10);
        Pass(3);
        Leave();
    }

    void GoHome()
    {
        Mine.MyRoom ??= new() { Type = 1, Types = [1] };
        // Bobbin also sells a cottage, which is another map.
        if (Mine.MyRoom.Type != 1)
            Net.SendPacket(new MyRoomChangeTypeRequestPacket(1));
        MyRoomEdit.MyRoomEditManager.GetInstance().SetRoomInfo(_ => CommonApi.MapChangeCharactorRoom(Own.playerNo), Own.playerNo, is_layout_room: false);
        Until(() => Net.channelFieldNo == Home && IsPlaying, "home");
    }

    void Ride()
    {
        const int bell = 3050011;
        GoTo(Meadow);
        BeOneself();
        // Keeps a rented mount, because equipping another one would send it away.
        if (Riding.MountOf(Mine, Server) == 0)
        {
            if (Me.Bag.Free(bell).Count == 0)
                Give(bell, 1);
            Net.SendPacket(new EquipPutOnRequestPacket(Me.Bag.Free(bell)[0].Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
            Pass(1);
        }
        // Waits, because mounts cannot be summoned while the character is entering another map.
        Until(() => IsPlaying && Clock.Now > Own.mountCoolEndTime, "the end of a short rest", seconds: 10);
        Own.UseMount();
        Until(() => Own.isMounted, "a ride", seconds: 10);
        Press(KeyCode.W, 3);
    }

    void TakePet()
    {
        // Pets cannot be changed during fights with special rules.
        if (SceneManager.inst.isStatusRestrictField)
            GoTo(Town);
        BeOneself();
        var pets = Server.Get<LocalServer.Pets>();
        pets.Give(Mine, Pick([21, 41, 42]));
        var pet = pets.Store.Of(Mine.Account)[^1];
        Net.SendPacket(new PetChangeStateRequest(pet.Uid, null, 1));
        Until(() => Own.PetCtrl.Exists() && pets.Store.With(Mine.No)?.Uid == pet.Uid, "a pet", seconds: 10);
    }

    void Chat()
    {
        // Leaves out signposts, because a player who is placed right in front of the one at the quay would stand inside a house.
        var person = Pick(OpenFields.SelectMany(Tables.npcData.FindAll).Where(GELM.Quest.META.IsThere).Where(person => person.name != "Signpost").ToArray());
        Note(person.name);
        Greet(person);
        PressAnything(10);
    }

    void TakeLesson()
    {
        GoTo(Town);
        var lesson = Pick(GlobalResources.instance.tutorialActionData.elements);
        Note($"{lesson.id} {lesson.actionType}");
        SetLearned([lesson], isLearned: false);
        GameSystem.inst.tutorialFlowManager.TeachNow(lesson.actionType);
        Pass(10);
        PressAnything(12);
    }

    void SetLearned(TutorialActionElement[] lessons, bool isLearned)
    {
        foreach (var lesson in lessons)
        {
            CharacterConfig.TutorialFinish(lesson.id, isLearned);
            if (isLearned)
                Mine.Lessons.Add(lesson.id);
            else
                Mine.Lessons.Remove(lesson.id);
        }
    }

    void OpenWindow()
    {
        var kind = Pick(Enum.GetValues<MainMenuExec.UIManagerKind>());
        Note($"{kind}");
        MainMenuExec.CreateUIManager(kind);
        PressAnything(12);
    }

    void PressAnything(int times)
    {
        for (var n = 0; n < times && !IsOut; n++)
        {
            if (HasPad && _chance.Next(2) == 0)
                PressPad();
            else
                ClickAnything(_chance, _done);
        }
    }
}
