/*
 * Plays the real client against the local server and checks that the shortcut bar can be used,
 * edited and kept. Each test enters the field, acts through keys, gamepad buttons, mouse or menu
 * calls, and then polls with Until, because the answers of server and windows arrive some frames
 * later. Slots gives the client's live slot controllers, Bar condenses them to text for
 * comparison, and OnServer gives the server's view of the same player. Tests that edit the bar go
 * through OpenEditor or open the skill menu themselves, then Choose an entry, press the button of
 * a slot and confirm with AnswerYes.
 */
using GELM;

/// <summary>Items, skills and gestures on the shortcut bar can be used, and are still there on the next map.</summary>
public sealed class ShortcutBarTests : FieldJourney
{
    const int Meadow = 10101, Blade = 2;

    /// <summary>
    /// Asks the manager anew on each access. Tests that follow one slot over time therefore keep
    /// its controller and look up its index again with Array.IndexOf.
    /// </summary>
    static SkillTouchButtonController[] Slots => ShortCutManager.m_inst!.shortcutControllers;

    /// <summary>
    /// Lists only the kinds, in slot order. Two bars with different skills in the same places count
    /// as equal, so tests that care about the content check the slot itself.
    /// </summary>
    static string Bar => string.Join(' ', Slots.Select(slot => slot.kind));

    /// <summary>
    /// Returns the first usable slot of a kind, or -1 if there is none. PressSlot(-1) would press
    /// the key before Alpha1, so the kind has to be on the bar before the result is used.
    /// </summary>
    static int SlotOf(ShortcutKind kind) => Array.FindIndex(Slots, slot => slot.kind == kind && !slot.notUseButton);

    /// <summary>
    /// Slots count from 0 and keys from 1: slot 3 is pressed with Alpha4.
    /// </summary>
    void PressSlot(int slot) => Press(KeyCode.Alpha1 + slot, 0.1);

    [Fact]
    public void PotionsSkillsAndGesturesWorkFromShortcutBar()
    {
        EnterField();
        Until(() => SlotOf(ShortcutKind.Item) >= 0 && SlotOf(ShortcutKind.Skill) >= 0, "a full bar", seconds: 5);
        var skills = Bar;

        // A potion can only be seen to heal a wounded player. The wait below makes sure that the
        // client knows of the wound before it drinks.
        OnServer!.Hurt(100, Clock.Now);
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.hp == OnServer.Hp, "the wound", seconds: 2);
        var potion = Slots[SlotOf(ShortcutKind.Item)];
        var hp = OnServer.Hp;
        var count = potion.itemInstance!.amount;
        PressSlot(SlotOf(ShortcutKind.Item));
        // The amount is the client's and falls only after the use has gone through, so the
        // server's health can be compared right after it.
        Until(() => potion.itemInstance!.amount == count - 1, "a potion less", seconds: 3);
        Assert.True(OnServer.Hp > hp);
        Until(() => potion.CooltimeRemain > 0, "a rest for the potions", seconds: 1);
        // Presses the same slot during its cooldown, when no second potion may be spent. IndexOf
        // finds the controller even if notUseButton is set by now, which SlotOf would skip.
        PressSlot(Array.IndexOf(Slots, potion));
        Assert.Equal(count - 1, potion.itemInstance!.amount);

        var sp = OnServer.Sp;
        var skill = Slots[SlotOf(ShortcutKind.Skill)];
        PressSlot(SlotOf(ShortcutKind.Step));
        Assert.True(Own.isStepping);
        // The step is still going on here, as just asserted. The skill has to follow it instead of
        // being lost, which shows in the spent SP and the started cooldown.
        PressSlot(Array.IndexOf(Slots, skill));
        Until(() => OnServer.Sp < sp && skill.CooltimeRemain > 0, "a skill that follows the step", seconds: 3);
        Until(() => !Own.isAnyAction, "the end of the skill", seconds: 10);

        // The same icon switches in both directions: this click brings the gestures, and the one
        // further down brings the skills back.
        MenuIconExec.IconClickAction(MenuIconDatas.IconKind.EmotionShortCutOff, forceExec: false);
        Until(() => Slots[0].kind == ShortcutKind.Emotion && !GameSystem.inst.nowWindowManager.Exists(), "the gestures", seconds: 5);
        PressSlot(0);
        Until(() => Own.isEmotioning, "a gesture", seconds: 3);
        Until(() => !Own.isEmotioning, "its end", seconds: 5);
        MenuIconExec.IconClickAction(MenuIconDatas.IconKind.EmotionShortCutOff, forceExec: false);
        Until(() => Bar == skills, "the skills", seconds: 5);

        // The character walks to the portal by itself, so this wait keeps the long default limit
        // instead of a few seconds.
        Own.goal = SceneManager.portalManager.Portal[0].Transform.Position;
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        Assert.Equal(skills, Bar);
    }

    [Fact]
    public void TransformedPlayerKeepsGestureButtonAfterReconnection()
    {
        const int owl = 3902;
        EnterField();
        // The shape has to outlast the loss of the connection and the new login, because the last
        // wait asks for a player who is still transformed.
        OnServer!.TakeShape(owl, Server.Time + 600);
        Until(() => Own.isTransformed, "an owl", seconds: 5);
        // Removes the icons of the main screen, as after a restart of the game.
        MenuIconExec.DeleteIcon(MenuIconDatas.IconKind.All);
        // Only the server's side is ended. The client has to notice this and connect again without
        // any input from the test.
        OnServer.Session.End();
        Until(() => !Net.isLogin, "a broken line", seconds: 30);
        Until(() => IsPlaying && Own.isTransformed, "an owl with another line", seconds: 60);
        // All icons were deleted above, so this one can only exist if it was created again.
        Assert.True(MenuIconExec.IsExistsIcon(MenuIconDatas.IconKind.EmotionShortCutOff));
    }

    [Fact]
    public void EditedShortcutBarIsKeptAfterLogin()
    {
        EnterField();
        // These buttons serve as places for the mouse, while Slots tells what they hold. Both use
        // the same indexes.
        var buttons = UIManager.inst.mainUI!.skillTouchButtons;
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.SKILL);
        Choose<FrameCategoryView>("Your bar");
        Choose<ShortcutEditTabBar>("Gestures");
        Choose<ShortcutEditBar>("Bow");
        // While a gamepad is connected, each slot shows the gamepad button that fills it.
        Input.AttachPad(0);
        Step();
        // West belongs to slot 1 and East, further down, to slot 3.
        Tap(PadButton.West);
        AnswerYes();
        Until(() => Slots[1].emotionElement is { emotion_name: "Bow" }, "a gesture on the bar", seconds: 5);
        // Usually this gamepad button closes the window. While a gesture is selected, the button puts the gesture into its slot instead.
        Choose<ShortcutEditBar>("Bow");
        Tap(PadButton.East);
        AnswerYes();
        Until(() => Slots[3].emotionElement is { emotion_name: "Bow" }, "a gesture in the place of the button that cancels", seconds: 5);
        // Slot 3 held the gesture until now. Finding an item there shows that the pull replaced it
        // with the content of slot 2.
        Pull(buttons[2], buttons[3]);
        Until(() => Slots[3].kind == ShortcutKind.Item, "a potion that has changed places", seconds: 5);
        // Dropping a button on the list of offered entries, instead of on another slot, takes it
        // off the bar.
        Pull(buttons[4], Scenes.FindComponent<ShortcutEditBar>()!);
        Until(() => Slots[4].kind == ShortcutKind.Non, "an empty place", seconds: 5);
        // The shortcut bar can have fewer pages for gestures than for skills.
        Settle();
        // With a single gesture page, only index 0 is valid. Going to page 2 of the skills and
        // then changing the type must therefore end on page 0, not on a page that does not exist.
        ShortCutManager.m_inst!.EmoShortCutPageMax = 1;
        ShortCutManager.m_inst.ShortCutChange(2);
        Dialog<ShortcutEditWindow>().onClickTypeChange.Raise();
        Assert.Equal((ShortcutMode.Emotion, 0), (ShortCutManager.m_inst.Mode, ShortCutManager.m_inst.shortCutPageIndex));
        // The windows lie on top of each other, so the editor is closed before the frame that
        // holds it.
        Dialog<ShortcutEditWindow>().OnBackKey();
        Dialog<FrameWindow>().OnBackKey();
        Until(() => IsFree, "the field", seconds: 5);
        var arranged = Bar;

        Settle();
        // Pressing an empty slot in the field opens the editor directly, so going back once is
        // enough here.
        PressSlot(4);
        Dialog<ShortcutEditWindow>().OnBackKey();
        Until(() => IsFree, "the field, after a look at what could lie there", seconds: 5);

        LogOut();
        LogIn();
        // Waiting for a filled slot keeps the comparison from reading a bar that has not been
        // loaded yet.
        Until(() => IsPlaying && Slots[1].kind != ShortcutKind.Non, "the field again");
        Assert.Equal(arranged, Bar);
    }

    [Fact]
    public void PadButtonTalksToNamedNpcAlthoughItsSlotIsEmpty()
    {
        EnterField();
        Input.AttachPad(0);
        Approach("Brannock");
        Settle();
        // Turns to a page whose slot 3, the one for East, is empty. The assertion below guards
        // this precondition, since a filled slot would make the test meaningless.
        ShortCutManager.m_inst!.ShortCutChange(2);
        Assert.Equal(ShortcutKind.Non, Slots[3].kind);
        Tap(PadButton.East);
        Until(PagedMessageWindow.IsCreated, "a conversation", seconds: 5);
        // An empty slot normally opens the editor. Next to an NPC, the conversation has to take
        // precedence.
        Assert.Null(Scenes.FindComponent<ShortcutEditWindow>());
    }

    [Fact]
    public void MapNameDisappearsWhenEmptySlotOpensEditor()
    {
        SceneObject? name = null;
        EnterField();
        // The banner waits in a queue, so name stays null until its turn comes. It would stay for
        // 60 seconds, so its absence at the end cannot come from its time running out.
        TweenMessageManager.Instance.AddBannerQueue(() => name = FadingNotice.Show("GELM/MapNamePlate/MapNamePlate", "Low Loom", seconds: 60));
        Until(() => name.Exists(), "the name", seconds: 30);
        ShortCutManager.m_inst!.ShortCutChange(2);
        PressSlot(3);
        Dialog<ShortcutEditWindow>();
        Assert.False(name.Exists());
    }

    [Fact]
    public void KeysFillSlotsOnAllPagesOfEditedBar()
    {
        EnterField();
        OpenEditor();
        Choose<ShortcutEditTabBar>("Gestures");
        Choose<ShortcutEditBar>("Bow");
        // Q turns the bar to its next page while the editor stays open. The gesture must land
        // there, and the page index must still be 1 at the end.
        Press(KeyCode.Q, 0.1);
        PressSlot(3);
        AnswerYes();
        Until(() => Slots[3].emotionElement is { emotion_name: "Bow" }, "a gesture on the bar", seconds: 5);
        Assert.Equal(1, ShortCutManager.m_inst!.shortCutPageIndex);
    }

    [Fact]
    public void MountButtonPulledOffBarCanBePutBack()
    {
        EnterField();
        OpenEditor();
        Press(KeyCode.Q, 0.1);
        // The mount's button is on the page that Q has turned to. If it were missing, the index
        // would be -1 and the next line would throw.
        var slot = Array.FindIndex(Slots, button => button.kind == ShortcutKind.Mount);
        Pull(UIManager.inst.mainUI!.skillTouchButtons[slot], Scenes.FindComponent<ShortcutEditBar>()!);
        Until(() => Slots[slot].kind == ShortcutKind.Non, "an empty place", seconds: 5);
        Choose<ShortcutEditBar>("Ride");
        PressSlot(slot);
        AnswerYes();
        Until(() => Slots[slot].kind == ShortcutKind.Mount, "the mount's button in its place", seconds: 5);
    }

    /// <summary>
    /// True lets the player die with the editor open, false cuts the connection. Both then log out
    /// and in, so that the gesture has to come from what was stored.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ShortcutChangesSurviveDeathOrLostConnectionWhileEditing(bool isFall)
    {
        EnterField();
        OpenEditor();
        Choose<ShortcutEditTabBar>("Gestures");
        Choose<ShortcutEditBar>("Bow");
        Tap(PadButton.West);
        AnswerYes();
        Until(() => Slots[1].emotionElement is { emotion_name: "Bow" }, "a gesture on the bar", seconds: 5);
        if (isFall)
        {
            Fall();
            Click(Dialog<HomePointReturnDialog>().returnButton);
            AnswerYes();
            Until(() => IsPlaying && !Own.isDead, "the way home");
        }
        else
        {
            OnServer!.Session.End();
            // Waits for the loss first. Otherwise the next wait could succeed at once, before the
            // client has noticed anything.
            Until(() => !IsPlaying, "a lost line", seconds: 5);
            Until(() => IsPlaying, "the field after the lost line");
        }
        Settle();
        LogOut();
        LogIn();
        Until(() => IsPlaying && Slots[1].kind != ShortcutKind.Non, "the field again");
        Assert.Equal(ShortcutKind.Emotion, Slots[1].kind);
    }

    [Fact]
    public void EnteredShortcutSetNameSurvivesLostConnection()
    {
        EnterField();
        OpenSaved();
        // The click puts the cursor into the name field, so that the typed character is added to
        // the existing name: "Bar 1" becomes "Bar 1!".
        Click(Scenes.FindComponent<ShortcutSaveBar>()!.nameInput);
        Settle();
        Input.Type("!");
        Settle();
        LoseLine();
        Settle();
        OpenSaved();
        Until(() => Scenes.FindComponents<ShortcutSaveBar>().Exists(bar => bar.nameInput.Text == "Bar 1!"), "the name", seconds: 5);

        // Runs before and after the lost connection, so the second call has to build the window
        // again from what was kept.
        void OpenSaved()
        {
            MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.SKILL);
            Until(() => Scenes.FindComponents<FrameCategoryView>().Count > 0, "the skills", seconds: 5);
            Choose<FrameCategoryView>("Saved bars");
            Window<ShortcutSaveContentView>();
            Pass(1);
        }
    }

    [Fact]
    public void ShortcutBarUpdatesItemCountsWithoutInterruptingChargedSkill()
    {
        const int longShot = 211, tea = 1010027;
        EnterField();
        Until(() => SlotOf(ShortcutKind.Item) >= 0, "a full bar", seconds: 5);
        // Waits until the client has received the content of the bag. Otherwise its answer would not include the items that the test adds
        // on the server.
        Settle();
        var drink = Slots[SlotOf(ShortcutKind.Item)];
        var count = drink.itemInstance!.amount;
        var shot = ShortCutManager.CreateSkill(longShot, _ => null)!;
        // Lets the shot be used whatever weapon the character holds.
        shot.skill.isIgnoreWeaponCheck = true;
        // Puts the shot on page 0, slot 1, which Alpha2 presses. It is not saved, so only the
        // running client knows of it.
        ShortCutManager.m_inst!.normalShortcut.ShortcutSet(0, 1, shot, save: false);
        // Hides the main screen while the player gets tea, as during a dialogue. The shortcut bar must show the new amount afterwards.
        UIManager.MainUIVisible = false;
        OnServer!.Bag.Add(Server.Tables.itemData.Find(tea)!, 3);
        UIManager.MainUIVisible = true;
        Until(() => drink.itemInstance!.amount == count + 3, "the tea", seconds: 5);

        Settle();
        // Holds the key down instead of using PressSlot, because the charge only grows until the
        // key is released.
        Input.SetKey(KeyCode.Alpha2, true);
        Until(() => Slots[1].chargeLv == 1, "a better shot", seconds: 2);
        // Announces a gained item without touching the bag, which makes the client refresh its
        // counts in the middle of the charge. The level must still be 1 afterwards.
        OnServer.Session.Send(new MobdropResponsePacket { item_no = tea, gainInventoryType = InventoryType.BAG });
        Pass(0.3);
        Assert.Equal(1, Slots[1].chargeLv);
        Input.SetKey(KeyCode.Alpha2, false);
    }

    // Skills that rented gear lends to the character are treated like learned ones.
    [Fact]
    public void SkillFromRentedItemStaysOnShortcutBarAfterMapChange()
    {
        const int lamp = 6038542, stitch = 3892;
        EnterField();
        OnServer!.Character.Level = 12;
        OnServer.Character.Job = Blade;
        Server.Characters.Save(OnServer.Character);
        OnServer.ShowStatus();
        Until(() => Own.playerStatus.level == 12, "level 12", seconds: 5);
        OnServer.Bag.Add(Server.Tables.itemData.Find(lamp)!, 1);
        // Sends the client's request directly instead of going through the equipment window. The
        // lamp has to be in the bag on the server by then, because its Uid comes from there.
        Net.SendPacket(new EquipPutOnRequestPacket(OnServer.Bag.Free(lamp)[0].Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        Until(() => Server.Skills.IsAtHand(OnServer.Character, stitch), "the lamp", seconds: 5);

        OpenEditor();
        Choose<ShortcutEditTabBar>("Lent by things");
        Choose<ShortcutEditBar>(NameOf(stitch));
        Tap(PadButton.West);
        AnswerYes();
        Until(() => Slots[1].skillInstance is { SkillItemNo: stitch }, "the stitch on the bar", seconds: 5);
        Dialog<ShortcutEditWindow>().OnBackKey();
        Dialog<FrameWindow>().OnBackKey();
        Until(() => IsFree, "the field", seconds: 5);

        Own.goal = SceneManager.portalManager.Portal[0].Transform.Position;
        Until(() => Net.channelFieldNo == Meadow && IsPlaying, "the meadow");
        // The number alone would also match a button that stayed but no longer works, so isLearned
        // is checked too.
        Until(() => Slots[1].skillInstance is { SkillItemNo: stitch, isLearned: true }, "a skill that is still of use", seconds: 5);
    }

    // The bar's settings offer a character with an advanced job those earlier skills that still work, and no others.
    [Theory]
    [InlineData(22, "Shearblade", "Stormblade Blade Mastered")]
    [InlineData(42, "Shearblade Stormblade", "Dawnblade Blade Mastered")]
    [InlineData(62, "Shearblade Stormblade Dawnblade", "Loomwarden Blade Mastered")]
    public void ShortcutBarOffersOnlySkillsUsableByAdvancedJob(int job, string without, string with)
    {
        const int shears = 301;
        EnterField();
        var character = OnServer!.Character;
        character.Job = job;
        character.Level = 30;
        // Gives the character the skills of every job in the series and opens these jobs. What the
        // editor then leaves out is missing because of its own choice, not because it was never
        // learned.
        foreach (var before in Server.Tables.jobData.FindJobSeries(job))
        {
            character.Skills.AddRange(Server.Tables.skillTreeNodeList.Find(before.id).Select(node => node.skillItemNo).Except(character.Skills));
            character.Jobs[before.id] = new() { IsOpen = true };
        }
        // Needs the entry that the loop made for job 12. The kept skill is expected under
        // "Mastered", even though the tab of its own job is not offered.
        character.Jobs[12].MasterSkill = shears;
        Server.Characters.Save(character);
        OnServer.ShowStatus();
        Until(() => Own.jobNo == job, "the job", seconds: 5);

        Input.AttachPad(0);
        Step();
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.SKILL);
        if (GlobalResources.instance.jobData.FindByJobID(job)!.isSkillTree)
        {
            // Closes the skill tree, which opens before the settings of the shortcut bar.
            Until(() => Scenes.FindComponent<SkillTreeController>() is { canGoBack: true }, "the tree", seconds: 10);
            Settle();
            Scenes.FindComponent<SkillTreeController>()!.OnClickBackButton();
            Until(() => Scenes.FindComponent<SkillTreeController>() is null, "the menu below it", seconds: 5);
            Settle();
        }
        Choose<FrameCategoryView>("Your bar");
        // The tabs appear late. Without this wait, the check for absent names would pass on an
        // empty list.
        Until(() => Tabs.Contains("Gestures"), "what the bar is offered", seconds: 10);
        // Names are split at spaces and compared as a whole: "Blade" is not found in "Shearblade",
        // and a tab name of two words could not be listed here.
        Assert.All(with.Split(' '), name => Assert.Contains(name, Tabs));
        Assert.All(without.Split(' '), name => Assert.DoesNotContain(name, Tabs));
        Choose<ShortcutEditTabBar>("Mastered");
        Choose<ShortcutEditBar>(NameOf(shears));
        Tap(PadButton.West);
        AnswerYes();
        Until(() => Slots[1].skillInstance is { SkillItemNo: shears }, "the kept skill on the bar", seconds: 5);
    }

    static string[] Tabs => [.. Scenes.FindComponents<ShortcutEditTabBar>().Where(tab => tab.Object.ActiveInHierarchy)
        .SelectMany(tab => tab.Object.GetAllBelow<Text>()).Select(text => text.Value)];

    static string NameOf(int skill) => GlobalResources.instance.skillItemData.Find(skill)!.fullName;

    /// <summary>
    /// Attaches the gamepad a frame before the menu opens, so that callers can fill slots with its
    /// buttons.
    /// </summary>
    void OpenEditor()
    {
        Input.AttachPad(0);
        Step();
        MainMenuExec.CreateUIManager(MainMenuExec.UIManagerKind.SKILL);
        Choose<FrameCategoryView>("Your bar");
    }

    /// <summary>
    /// Gives each change of the mouse a frame of its own, because a press and release within one
    /// frame would not be seen as a drag.
    /// </summary>
    void Pull(Component what, Component to)
    {
        Input.MoveMouse(PlaceOf(what));
        Step();
        Input.SetKey(KeyCode.Mouse0, true);
        Step();
        Input.MoveMouse(PlaceOf(to));
        Step();
        Step();
        Input.SetKey(KeyCode.Mouse0, false);
        Step();
    }
}
