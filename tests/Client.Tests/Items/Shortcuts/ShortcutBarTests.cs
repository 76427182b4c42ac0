/*
 * A fake server and small item and skill tables surround the real shortcut bar. The server's
 * answers read _bag, _stored and _answer at the moment of a request, so a test changes these
 * fields to change what the server knows. Enter then loads the bar as for a character that enters
 * the game, the test acts on it, and Step runs frames so that tasks and answers can proceed.
 * Results are read from the visible slots, from the hidden shortcut or from the requests that the
 * server received.
 */
using static InventoryListResponsePacket;
using static PacketShortcut;
using static ServerApiResult;

/// <summary>
/// The shortcut bar keeps everything that players put on it, even after a change of jobs, a used-up stack or a lost connection.
/// </summary>
public sealed class ShortcutBarTests : HudTest
{
    const int Character = 7, Potion = 1010027, Boost = 900, Leap = 901, Shot = 902;
    const byte Bow = 7;

    static ShortCutManager Bar => ShortCutManager.m_inst!;
    static GlobalResources Tables => GlobalResources.instance;

    /// <summary>
    /// What the server reports as the bag. A test replaces the array, and the client learns of it
    /// only when it asks for the inventory again.
    /// </summary>
    Bag[] _bag = [new() { itemNo = Potion, itemUniqueNo = 55, itemCount = 3 }];
    /// <summary>
    /// The only shortcut set on the server, or null if it has none.
    /// </summary>
    GroupInfo? _stored;
    /// <summary>
    /// The answer for a set other than the stored one. The bar treats GAMEAPIRESULT_FAIL as a set
    /// that does not exist yet and may upload its own. After GAMEAPIRESULT_INVAILD_PARAMETER it
    /// uploads nothing, as loading is incomplete.
    /// </summary>
    ServerApiResult _answer = GAMEAPIRESULT_FAIL;

    public ShortcutBarTests()
    {
        Tables.itemData.Fill(
            new ItemElement
            {
                itemNo = Potion, itemKind = ItemElement.NewItemKind.USE, itemsubKind = ItemElement.NewItemSubKind.RECOVERY,
                isShortCut = 1, maxStack = 20, cooltime = 5,
            });
        Tables.skillItemData.Fill(
            new SkillItemElement { skill_item_no = Boost, trigger = SkillItemElement.SkillTrigger.ATTACK, precondition_skill_item_no = new int[5] },
            new SkillItemElement { skill_item_no = Leap, trigger = SkillItemElement.SkillTrigger.JUMP, precondition_skill_item_no = new int[5] },
            new SkillItemElement { skill_item_no = Shot, precondition_skill_item_no = new int[5] });
        // The default bar has the attack in the first slot and the potion in the third. That is
        // why many tests look at shortcutControllers[2].
        Tables.defaultShortcutData.Fill(
            new DefaultShortcutElement { position = 0, kind = ShortcutKind.Attack }, new DefaultShortcutElement { position = 2, kind = ShortcutKind.Item, id = Potion });
        SceneManager.inst.currentField = new() { heal_item_use = true };
        // Tests can register another answer for the same kind of request, which then takes the
        // place of the one given here.
        server.Answer<InventoryListByPageRequest>(_ => new InventoryListByPageResponsePacket { dataS = _bag, maxSplit = 1, capacity = 50 })
            .Answer<ShortcutGroupInfoRequestPacket>(request => new ShortcutGroupInfoRsponsePacket
            {
                result = _stored is { } set && set.group_set_no == request.group_set_no ? GAMEAPIRESULT_OK : _answer,
                character_no = request.character_no, group_set_no = request.group_set_no, info = _stored ?? default,
            })
            .Answer<ShortcutGroupUpdateRequestPacket>(_ => new ShortcutGroupUpdateRsponsePacket { result = GAMEAPIRESULT_OK })
            .Answer<ShortcutAllGroupInfoRequestPacket>(_ => new ShortcutAllGroupInfoRsponsePacket { groupS = _stored is { } set ? [set] : [] })
            .Answer<LerningSkillLoadRequest>(_ => new LerningSkillLoadResponsePacket())
            .Answer<JobStrageRequest>(_ => new JobStrageRespons())
            .Answer<EquipListRequestPacket>(_ => new EquipListResponsePacket());
    }

    /// <summary>
    /// The tables outlive a test because they belong to a shared instance. Only those that the
    /// constructor fills are emptied here, so a test that fills another one has to clear it itself.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        Tables.itemData.Clear();
        Tables.skillItemData.Clear();
        Tables.defaultShortcutData.Clear();
    }

    /// <summary>
    /// The kinds of the slots on the visible page, from left to right. An empty slot is shown as
    /// Non.
    /// </summary>
    string Shown => string.Join(' ', Bar.shortcutControllers.Select(slot => slot.kind));

    /// <summary>
    /// The numbers of the uploaded sets in the order of sending, counted from the last call of
    /// Enter.
    /// </summary>
    string Uploaded => string.Join(' ', server.Received.OfType<ShortcutGroupUpdateRequestPacket>().Select(request => request.info.group_set_no));

    /// <summary>
    /// Forgets earlier requests first, so that Uploaded shows only what this loading and later
    /// steps send. Loading may take up to 600 frames; if it is not finished by then, the test fails
    /// instead of hanging.
    /// </summary>
    void Enter(int character = Character)
    {
        server.Received.Clear();
        var load = Bar.StartTask(Bar.LoadShortCut(null, character));
        for (var frame = 0; frame < 600 && !load.IsDone; frame++)
            Step();
        Assert.True(load.IsDone);
        Step(5);
    }

    /// <summary>
    /// Creates a set with a single page, whose number is 1 because pages are counted from 1. The
    /// place of an entry is its slot, and a default entry leaves the slot empty.
    /// </summary>
    static GroupInfo Set(int number, params PacketShortcut.ShortcutData[] slots) =>
        new() { group_set_no = number, group_set_name = "", pageS = [new() { page_no = 1, dataS = slots }] };

    [Fact]
    public void AttackButtonShowsSkillOfEquippedWeapon()
    {
        // The skill is found through the weapon: category 7 has Shot as its default skill.
        Tables.weaponCategoryData.Fill(new WeaponCategoryElement { weaponCategoryNo = Bow, defaultSkillItemNo = Shot });
        Enter();
        var shown = 0;
        // Registered after Enter, so it records only the new content that the change of weapon
        // gives to the attack slot.
        Bar.shortcutControllers[0].onInitialized.Add((_, content) => shown = ((SkillItemElement)content!).skill_item_no);
        own.SetDefaultSkill(Bow, 0, 0);
        Step();
        Assert.Equal(Shot, shown);
        // Dispose does not clear this table.
        Tables.weaponCategoryData.Clear();
    }

    /// <summary>
    /// The default bar appears in both cases. Its sets 1 and 2 are uploaded only if the server says
    /// that it has none; after the other answer an upload could overwrite sets that do exist.
    /// </summary>
    [Theory]
    [InlineData(GAMEAPIRESULT_FAIL, "1 2")]
    [InlineData(GAMEAPIRESULT_INVAILD_PARAMETER, "")]
    public void NewCharacterGetsDefaultShortcutBar(ServerApiResult answer, string uploaded)
    {
        _answer = answer;
        Enter();
        Assert.Equal("Attack Non Item Non Non Non Non", Shown);
        Assert.Equal(uploaded, Uploaded);
    }

    // The shortcut bar before and after a change of jobs, one character per slot: p is a potion, u is one that is used up,
    // h is honey. The new job adds an attack, a shot and a potion.
    [Theory]
    [InlineData("....", "..p.")]
    [InlineData("..h.", "..h.")]
    [InlineData(".h..", "..h.")]
    [InlineData(".hp.", "..ph")]
    [InlineData("...h", "..ph")]
    [InlineData(".hu.", "..hu")]
    public void JobChangeKeepsPotionsOnShortcutBar(string before, string after)
    {
        const int honey = 1010028;
        Tables.itemData.Fill([.. new[] { Potion, honey }.Select(no =>
            new ItemElement { itemNo = no, itemKind = ItemElement.NewItemKind.USE, isShortCut = 1, maxStack = 20 })]);
        // A potion is used up if the bar has it but the bag does not. Both p and u are therefore
        // stored as the same shortcut, and only the bag differs.
        _bag = [new() { itemNo = honey, itemUniqueNo = 56, itemCount = 3 }];
        if (!before.Contains('u'))
            _bag = [.. _bag, new() { itemNo = Potion, itemUniqueNo = 55, itemCount = 3 }];
        _stored = Set(1, [.. before.Select(slot => slot == '.' ? default : new PacketShortcut.ShortcutData { type = ShortcutKind.Item, anything_no = slot == 'h' ? honey : Potion })]);
        Enter();
        // The attack and the shot take the first two slots, so an item there has to move. In
        // ".hu." the honey leaves the second slot and takes the third from the used-up potion,
        // which goes to the fourth. In "..h." the honey keeps the third slot and no potion is
        // added.
        Bar.SetJobShortcutData(_bag,
        [
            new() { position = 0, kind = ShortcutKind.Attack }, new() { position = 1, kind = ShortcutKind.Skill, id = Shot },
            new() { position = 2, kind = ShortcutKind.Item, id = Potion },
        ], [], []);
        Bar.ShortCutButtonUpdate(null, _bag);
        Step(5);
        // The order of the cases matters: honey is recognized by its number before the amount is
        // looked at. The attack and the shot have no item and appear as dots.
        Assert.Equal(after, string.Concat(Bar.shortcutControllers.Take(4).Select(slot => slot.itemInstance switch
        {
            { element.itemNo: honey } => 'h',
            { amount: 0 } => 'u',
            { } => 'p',
            _ => '.',
        })));
    }

    [Fact]
    public void PotionMovesToNextShortcutPageIfFirstIsFull()
    {
        _stored = Set(1, new PacketShortcut.ShortcutData { type = ShortcutKind.Item, anything_no = Potion });
        Enter();
        // The new job fills every slot of the first page with an attack. The potion must then be
        // at page index 1, slot 0, instead of being lost.
        Bar.SetJobShortcutData(_bag, Enumerable.Range(0, Bar.slotNum).Select(slot => new JobDefaultShortcutElement { position = (byte)slot, kind = ShortcutKind.Attack }), [], []);
        Assert.Equal([new(1, 0)], Bar.normalShortcut.GetIndexs_ItemNo(Potion));
    }

    // The new job adds its first skill, and two skills that can be learned at the levels 23 and 19.
    [Theory]
    [InlineData("", "", "1 23 19")]
    [InlineData("1 7 8", "", "1 7 8 19 23")]
    [InlineData("1", "9", "1 23 19 9")]
    public void UsableSkillsPrecedeFutureSkillsOnShortcutBar(string ofJobs, string others, string bar)
    {
        // The level limit of a skill equals its number, so the expected text can be read as a list
        // of levels.
        Tables.skillItemData.Fill([.. new[] { 1, 7, 8, 9, 19, 23 }.Select(no =>
            new SkillItemElement { skill_item_no = no, limitLv = no, trigger = SkillItemElement.SkillTrigger.ACTIVE, precondition_skill_item_no = new int[5] })]);
        Enter();
        // With "1 7 8", the skills 7 and 8 take the slots meant for 23 and 19, which follow them
        // in order of level. Without such skills, 23 and 19 keep the order of the job. Skill 9
        // comes from the other list and goes behind them all.
        Bar.SetJobShortcutData(_bag,
        [
            new() { position = 0, kind = ShortcutKind.Skill, id = 1 }, new() { position = 1, kind = ShortcutKind.Skill, id = 23 },
            new() { position = 2, kind = ShortcutKind.Skill, id = 19 },
        ], Skills(ofJobs), Skills(others));
        Assert.Equal(bar, string.Join(' ', Bar.normalShortcut.skills.Select(slot => slot.skill.SkillItemNo)));

        // An empty text gives an empty list, because empty parts are removed before the numbers
        // are parsed.
        static SkillItemElement[] Skills(string numbers) => [.. numbers.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(no => Tables.skillItemData.Find(int.Parse(no))!)];
    }

    /// <summary>
    /// The player's setting is five pages. While three are allowed, three are shown, but the
    /// setting must not be lowered, or the later limit of five could not bring the other two back.
    /// </summary>
    [Fact]
    public void SubscriptionRestoresItsShortcutPages()
    {
        SceneManager.inst.controlConfig.skillShortcutPage = 5;
        Bar.ShowAllowed(3, 6);
        Assert.Equal(3, Bar.NormalShortCutPageMax);
        Bar.ShowAllowed(5, 7);
        Assert.Equal(5, Bar.NormalShortCutPageMax);
    }

    [Fact]
    public void SwitchingShortcutPagesSkipsEmptyOnes()
    {
        Enter();
        // No other page has any content, so the next page is shown even though it is empty.
        Bar.ShortCutChange();
        Assert.Equal(1, Bar.shortCutPageIndex);
        Bar.ShortCutChange(0);

        _stored = new()
        {
            group_set_no = 1, group_set_name = "",
            pageS = [Page(1, ShortcutKind.Jump, Leap), new() { page_no = 2, dataS = [] }, Page(3, ShortcutKind.Item, Potion)],
        };
        Enter(Character + 1);
        Bar.NormalShortCutPageMax = 3;
        // Page index 1 is empty and index 2 holds the potion, so one step leads from 0 to 2. The
        // next step returns to the start.
        Bar.ShortCutChange();
        Assert.Equal(2, Bar.shortCutPageIndex);
        Bar.ShortCutChange();
        Assert.Equal(0, Bar.shortCutPageIndex);
        // While the player is placing shortcuts, empty pages must be reachable, since otherwise
        // nothing could be put on them. The flag is shared and is therefore reset before the
        // check, which might fail.
        UIManager.inst.isShortcutRegist = true;
        Bar.ShortCutChange();
        UIManager.inst.isShortcutRegist = false;
        Assert.Equal(1, Bar.shortCutPageIndex);

        static PageInfo Page(int no, ShortcutKind kind, int thing) => new() { page_no = no, dataS = [new() { type = kind, anything_no = thing }] };
    }

    [Fact]
    public void ServerShortcutBarHasPriorityOverLocalCopy()
    {
        _stored = Set(1, new() { type = ShortcutKind.Jump, anything_no = Leap }, new() { type = ShortcutKind.Item, anything_no = Potion });
        Enter();
        Assert.Equal("Jump Item Non Non Non Non Non", Shown);
        _stored = null;
        // The connection is lost in a shop in which the player has just sold the whole stack.
        _bag = [];
        Enter();
        Assert.Equal("Jump Item Non Non Non Non Non", Shown);
        // The copy is unchanged since it was loaded, so set 1 is not sent to the server.
        Assert.DoesNotContain("1", Uploaded);
    }

    [Fact]
    public void UsedUpItemReturnsToShortcutWithNewStack()
    {
        server.Answer<InventoryUseRequestPacket>(request =>
        {
            _bag = [];
            return new InventoryUseResponsePacket { inResult = InventoryUseResponsePacket.Result.OK, itemUniqueNo = request.outUniqueNo };
        });
        _bag = [_bag[0] with { itemCount = 1 }];
        Enter();
        var slot = Bar.shortcutControllers[2];
        // This uses the last potion. The slot must keep the item with the amount 0 and a disabled
        // button, both now and after the bar is loaded again from an empty bag.
        Bar.ItemUse(slot, null);
        Step(5);
        Assert.Equal((ShortcutKind.Item, 0, true), (slot.kind, slot.itemInstance!.amount, slot.notUseButton));
        Enter();
        Assert.Equal((ShortcutKind.Item, 0, true), (slot.kind, slot.itemInstance!.amount, slot.notUseButton));
        _bag = [new() { itemNo = Potion, itemUniqueNo = 56, itemCount = 9 }];
        // The new stack has another unique id, so the slot can find it only by its item number.
        Bar.StartTask(Bar.AllItemShortCutUpdate());
        Step(5);
        Assert.Equal((56, 9), (slot.itemInstance!.uid, slot.itemInstance.amount));
        // Two monsters die at the same time, and each drops a potion.
        foreach (var count in (int[])[10, 11])
        {
            // Both updates start before any frame runs, so they overlap. The later count, 11, must
            // win.
            _bag = [_bag[0] with { itemCount = count }];
            Bar.StartTask(Bar.AllItemShortCutUpdate());
        }
        Step(10);
        Assert.Equal(11, slot.itemInstance.amount);
    }

    [Fact]
    public void ShortcutCountsAllStacksExceptLockedOnes()
    {
        server.Answer<InventoryUseRequestPacket>(request =>
        {
            // Removing the whole stack is right here because the unlocked ones hold a single
            // potion.
            _bag = Array.FindAll(_bag, pile => pile.itemUniqueNo != request.outUniqueNo);
            return new InventoryUseResponsePacket { inResult = InventoryUseResponsePacket.Result.OK, itemUniqueNo = request.outUniqueNo };
        });
        _bag = [Pile(54, 20) with { locked = true }, Pile(55, 1), Pile(56, 1)];
        Enter();
        var slot = Bar.shortcutControllers[2];
        // The amount is the sum of the unlocked stacks, while the id is that of the stack used
        // next. It starts as 1 + 1 = 2 with stack 55. After 55 and 56 are gone, only the locked
        // stack 54 remains, which is shown with the amount 0 and not 20.
        foreach (var (uid, left) in new[] { (55, 2), (56, 1), (54, 0) })
        {
            Assert.Equal((uid, left, left == 0), (slot.itemInstance!.uid, slot.itemInstance.amount, slot.itemInstance.isLocked));
            Assert.Equal((uid, left), (Bar.hiddenShortcut.items.First().uid, Bar.hiddenShortcut.items.First().amount));
            Bar.ItemUse(slot, null);
            Step(5);
        }

        static Bag Pile(int uid, int count) => new() { itemNo = Potion, itemUniqueNo = uid, itemCount = count };
    }

    // Auto-play also uses the pages of the shortcut bar that are not visible. When a stack there is used up, the next stack must replace
    // it.
    [Fact]
    public void ShortcutPageNotOnScreenAlsoGetsNextItemStack()
    {
        server.Answer<InventoryUseRequestPacket>(request => new InventoryUseResponsePacket { inResult = InventoryUseResponsePacket.Result.OK, itemUniqueNo = request.outUniqueNo });
        _bag = [_bag[0] with { itemCount = 2 }];
        Enter();
        // Only with three pages do the page indexes 1 and 2 exist. The potion is on page 0, which
        // is not visible during either drink.
        Bar.NormalShortCutPageMax = 3;
        Drink(page: 1);
        // The server's answer does not change _bag, so the test replaces the stack itself. The
        // client still has one potion of stack 55, and the second drink must lead it to stack 56.
        _bag = [new() { itemNo = Potion, itemUniqueNo = 56, itemCount = 9 }];
        Drink(page: 2);
        Assert.Equal((56, 9), (Bar.hiddenShortcut.items.First().uid, Bar.hiddenShortcut.items.First().amount));

        // Uses the potion by id and element instead of by slot, because the visible page has no
        // slot for it.
        void Drink(int page)
        {
            Bar.ShortCutChange(page);
            Step(2);
            var potion = Bar.hiddenShortcut.items.First();
            Bar.ItemUse(potion.uid, potion.element, null);
            Step(5);
        }
    }

    [Fact]
    public void ShortcutReplacesItemStackThatNoLongerExists()
    {
        server.Answer<InventoryUseRequestPacket>(request => new InventoryUseResponsePacket { inResult = InventoryUseResponsePacket.Result.NG_NON, itemUniqueNo = request.outUniqueNo });
        Enter();
        // The bag changes without the client's knowledge, so it still asks for stack 55. The
        // refusal must make it look for another stack of the same item.
        _bag = [new() { itemNo = Potion, itemUniqueNo = 56, itemCount = 9 }];
        Bar.ItemUse(Bar.shortcutControllers[2], null);
        Step(5);
        Assert.Equal(56, Bar.hiddenShortcut.items.First().uid);
    }

    [Fact]
    public void ShortcutBarOfMapOrIncompletelyLoadedBarIsNotSaved()
    {
        _stored = Set(1, new PacketShortcut.ShortcutData { type = ShortcutKind.Jump, anything_no = Leap });
        // This map has a shortcut bar of its own. The player's set does not appear on it, and
        // saving must fail, or the map's bar would replace the player's.
        SceneManager.inst.currentField!.fixedShortcutNo = 5;
        Enter();
        Assert.Equal(ShortcutKind.Non, Bar.shortcutControllers[0].kind);
        Assert.Equal(GAMEAPIRESULT_FAIL, Save());

        SceneManager.inst.currentField.fixedShortcutNo = 0;
        // Set 1 loads and its skill is visible, but another set gets an error. Saving must fail
        // here too, although the visible page looks complete.
        _answer = GAMEAPIRESULT_INVAILD_PARAMETER;
        Enter();
        Assert.Equal(ShortcutKind.Jump, Bar.shortcutControllers[0].kind);
        Assert.Equal(GAMEAPIRESULT_FAIL, Save());
        _answer = GAMEAPIRESULT_FAIL;
        Enter();
        Assert.Equal(GAMEAPIRESULT_OK, Save());
        // Set 2 was sent during loading, because the server said that it has none, and set 1 by
        // Save.
        Assert.Equal("2 1", Uploaded);
        Enter();
        Assert.Equal("", Uploaded);

        // If the server could not save the shortcut bar, the client sends it again.
        server.Answer<ShortcutGroupUpdateRequestPacket>(_ => null);
        // Without an answer there is no result. The client must remember that set 1 is unsaved, so
        // the next loading sends it.
        Assert.Null(Save());
        Enter();
        Assert.Equal("1", Uploaded);

        // Returns null if no result arrives within two frames.
        ServerApiResult? Save()
        {
            ServerApiResult? result = null;
            Bar.SaveCurrentShortcut_NormalShortcut(told => result = told);
            Step(2);
            return result;
        }
    }

    [Theory]
    [InlineData(InventoryUseResponsePacket.Result.OK, 2, true)]
    [InlineData(InventoryUseResponsePacket.Result.NG, 3, false)]
    public void SuccessfulPotionUseStartsCooldown(InventoryUseResponsePacket.Result result, int left, bool isCooling)
    {
        server.Answer<InventoryUseRequestPacket>(request => new InventoryUseResponsePacket { inResult = result, itemUniqueNo = request.outUniqueNo });
        Enter();
        var slot = Bar.shortcutControllers[2];
        // Null means that the callback never ran, which fails both cases.
        bool? isUsed = null;
        Bar.ItemUse(slot, used => isUsed = used);
        Step(5);
        // The cooldown lasts five seconds, and more than four must be left after a few frames. A
        // refused use costs no potion and starts no cooldown.
        Assert.Equal((isCooling, left, isCooling), (isUsed, slot.itemInstance!.amount, slot.itemInstance.RemainCoolTime > 4));
    }

    // Using an item also gives other items a cooldown. It is at most as long as that of the used item, even if the other items have a
    // longer one.
    [Theory]
    [InlineData(90, 5, 5)]
    [InlineData(5, 90, 5)]
    public void CooldownOfOtherItemsNeverExceedsThatOfUsedItem(float ownTime, float timeOfUsed, double rest)
    {
        Enter();
        var other = Bar.shortcutControllers[2].itemInstance!;
        // The result is the smaller of the two times. For 90 and 5, as for 5 and 90, it is 5.
        other.element.cooltime = ownTime;
        Bar.ItemAllSetCoolTime(new ItemElement { cooltime = timeOfUsed }, Clock.Now, isPvRule: false);
        Assert.Equal(rest, other.RemainCoolTime, 2);
    }

    [Fact]
    public void SkillDelayAfterEquipmentChangeIsNotRepeatedPerShortcutPage()
    {
        _stored = Set(1, new PacketShortcut.ShortcutData { type = ShortcutKind.Skill, anything_no = Shot });
        Enter();
        Bar.SetForceNotUseSkill(5);
        // Five seconds minus three leaves about two. If every page counted the time down as well,
        // nothing would be left. The next step goes past the end, and the rest must be 0, not
        // negative.
        GameLoop.Step(3);
        Assert.Equal(2, Bar.normalShortcut.skills.Single().forceNotUseSkillTime, 1f);
        GameLoop.Step(3);
        Assert.Equal(0, Bar.normalShortcut.skills.Single().forceNotUseSkillTime);
    }

    [Fact]
    public void PlayerIsToldThePageOfEachLearnedSkill()
    {
        // The name of the skill is inserted for {1} and the page for {0}.
        StringTable.SkillLiesOnPage = "{1}: {0}";
        foreach (var (no, name) in new[] { (Boost, "Boost"), (Leap, "Leap"), (Shot, "Shot") })
            Tables.skillItemData.Find(no)!.japanese_name = name;
        _stored = new()
        {
            group_set_no = 1, group_set_name = "",
            pageS = [.. new[] { Boost, Leap, Shot }.Select((skill, page) =>
                new PageInfo { page_no = (byte)(page + 1), dataS = [new() { type = ShortcutKind.Skill, anything_no = skill }] })],
        };
        Enter();
        // The skills are given as Boost, Shot, Leap but listed by page. Boost, on the first page,
        // is not mentioned.
        Assert.Equal("\n\nLeap: 2\n\nShot: 3", SkillMenuMethod.WhereOnTheBar([.. new[] { Boost, Shot, Leap }.Select(no => Tables.skillItemData.Find(no)!)]));
    }

    [Fact]
    public void SavedShortcutSetCanBeLoadedAgain()
    {
        Enter();
        // Stored after Enter, so the bar still shows the defaults until the set is loaded on
        // purpose.
        _stored = Set(4, new PacketShortcut.ShortcutData { type = ShortcutKind.Jump, anything_no = Leap });
        ShortcutEditUtil.ShortcutGroupInfos? sets = null;
        Bar.StartTask(ShortcutEditUtil.CreateShortcutGroupInfos(found => sets = found));
        Step(5);
        Assert.Equal([3, 4, 5, 6, 7], sets!.editShortcutGroups.Select(set => set.group_set_no));
        (bool, ServerApiResult) result = default;
        // The argument 1 is a position in the list, not a set number. The list starts with set 3,
        // so this loads set 4.
        Bar.StartTask(ShortcutEditUtil.LoadShortcutTask(end => result = end, 1, sets, isDisplayDialog: false));
        Step(120);
        Assert.Equal((true, GAMEAPIRESULT_OK), result);
        Assert.Equal("Jump Non Non Non Non Non Non", Shown);
        // Position 5 is behind the last of the five sets. The failure is reported at once, without
        // a frame in between.
        Bar.StartTask(ShortcutEditUtil.LoadShortcutTask(end => result = end, 5, sets, isDisplayDialog: false));
        Assert.Equal((false, default), result);
    }

    /// <summary>
    /// A slot counts as pressed only while its key is held, and the key 1 belongs to the first
    /// slot.
    /// </summary>
    [Fact]
    public void NumberKeysActivateShortcutSlots()
    {
        Enter();
        Input.SetKey(KeyCode.Alpha1, true);
        Step(2);
        Assert.True(Bar.shortcutControllers[0].isPressing);
        Input.SetKey(KeyCode.Alpha1, false);
        Step(2);
        Assert.False(Bar.shortcutControllers[0].isPressing);
    }
}
