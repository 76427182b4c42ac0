/*
 * Drives the client's windows through upgrading weapons, saving gear sets and shortcut bars, and
 * learning one skill, then waits until the server's data or the client's reaction shows the
 * result. WithGear pairs each errand with its name. Awaken, Refine and NameEnemy run inside
 * WorkOnWeapon, which hands them a worn weapon with the smith's page already open, while EvolveTwo
 * makes its own weapons. All four work within WithMaterials, so the materials exist only while the
 * smith is at work. Level, money and similar needs are written straight to the server's data
 * before the clicking starts.
 */
using Equip;
using GELM;
using GELM.IntegrateEquip;

// Tasks of the simulated player (errands) that make the character stronger, or that save sets of gear and shortcut bars.
public sealed partial class EverydayLife
{
    /// <summary>
    /// Blade and Bow are the item numbers that EvolveTwo adds; DeepBreath is a skill number,
    /// compared with Mine.Skills and with the bars of the skill menu.
    /// </summary>
    const int Blade = 2010011, Bow = 2010031, DeepBreath = 111;

    (string name, Action run)[] WithGear =>
    [
        ("has a weapon awakened", Awaken),
        ("has a weapon refined", Refine),
        ("has two weapons evolve", EvolveTwo),
        ("has a weapon made for an enemy", NameEnemy),
        ("keeps what he wears, or changes into it", ChangeSet),
        ("keeps his bar, or takes another one", ChangeBar),
        ("learns to breathe deeply", LearnSkill),
    ];

    /// <summary>Puts all materials that smiths use into the bag, runs an action, and removes the remaining materials afterwards.</summary>
    void WithMaterials(Action act)
    {
        // ConvertAll adds the piles at once and keeps them in a list, so that the cleanup can find
        // exactly these piles again.
        var all = Tables.itemData.FindAll(item => item.itemKind == ItemElement.NewItemKind.COLLECTION || item.isElementStrengtheningCategory)
            .ConvertAll(kind => Server.Items.Add(new() { Owner = Mine.No, Place = (int)InventoryType.BAG, No = kind.itemNo, Count = 99 }));
        try
        {
            act();
        }
        finally
        {
            // Runs even if the action throws, and empties each pile whatever is left of its 99
            // pieces.
            foreach (var pile in all)
            {
                pile.Count = 0;
                Server.Items.Save(pile);
            }
            _isTold = true;
        }
    }

    /// <summary>
    /// Goes to a smith with a new weapon in hand and a second one of the same kind in the bag. Both weapons have their highest upgrade
    /// level.
    /// </summary>
    void WorkOnWeapon(string smith, string work, Action<LocalServer.Item> act)
    {
        BeReady();
        BeOneself();
        GoTo(Town);
        Mine.Money = Math.Max(Mine.Money, 100_000);
        // The kind must allow awakening even when the errand is another one, because all smith
        // errands share this choice.
        var kind = Pick(Gear.FindAll(item => item.isWeapon && EquipArousalUtil.IsPossible(item)));
        Note(kind.jpName);
        var weapon = Add(kind.itemNo, kind.upgMaxLv);
        // This twin is what Awaken can use up; the other errands leave it alone.
        Add(kind.itemNo, kind.upgMaxLv);
        Net.SendPacket(new EquipPutOnRequestPacket(weapon.Uid, EquipPutOnRequestPacket.EquipPoint.Auto, 0));
        // Compares the unique number, because both weapons have the same item number.
        Until(() => Mine.Worn.ContainsValue(weapon.Uid), kind.jpName, seconds: 5);
        WithMaterials(() =>
        {
            Call(smith);
            Choose<Button>(work);
            act(weapon);
            // Closes the last window. An action must first close whatever it opened on top: Refine
            // leaves twice itself, Awaken not at all.
            Leave();
        });
    }

    LocalServer.Item Add(int no, int level) => Server.Items.Add(new() { Owner = Mine.No, Place = (int)InventoryType.BAG, No = no, Level = level });

    /// <summary>
    /// Looks the item up anew on each call, so a repeated check sees the server's present entry.
    /// The item must still exist.
    /// </summary>
    LocalServer.Item Now(LocalServer.Item thing) => Server.Items.Find(Mine, thing.Uid)!;

    /// <summary>
    /// Goes by the unique number, so the worn weapon is taken and not its twin.
    /// </summary>
    void Command(LocalServer.Item thing, string text) => Command(list => list.GetItem(thing.Uid).itemUniqueNo, text);

    /// <summary>
    /// Selects an item in the topmost list, scrolling to it if needed, and clicks one of the buttons below its description.
    /// </summary>
    void Command(Func<ItemList, long> find, string text)
    {
        ItemListContentView? list = null;
        // The page is looked up again on each try, and the last active one counts as the topmost.
        // A number of 0 or less means that the item is not in the list yet.
        Until(() => (list = Scenes.FindComponents<ItemListContentView>().FindLast(page => page.Object.ActiveInHierarchy)) is not null
            && find(list.itemList) > 0, "the thing", seconds: 5);
        Settle();
        list!.itemList.SelectItem(find(list.itemList), true);
        Settle();
        Click(list.chosen.ButtonArea.GetAllBelow<Button>(withInactive: false).Find(button => button.Object.GetBelow<Text>()!.Value == text)!);
        Settle();
    }

    void Awaken() => WorkOnWeapon("Tolla", "Awaken", weapon =>
    {
        Command(weapon, "Awaken");
        var page = Window<EquipArousalContentView>();
        Choose<Button>("Pick one");
        Settle();
        // Searches by item number, because WorkOnWeapon does not pass on the twin's unique number.
        Command(list => list.GetItems(weapon.No).FirstOrDefault().itemUniqueNo, "OK");
        // A confirmation appears if an item that was improved before would be used up.
        Pass(1);
        // Does nothing if no such button is visible, so the errand goes on with or without the
        // confirmation.
        Press("Yes");
        Click(page.arousalButton);
        AnswerYes();
        // Also waits for the page to close, because the Leave in WorkOnWeapon is meant for the
        // window below it.
        Until(() => Now(weapon).Arousals > 0 && !page.Exists(), "the awakening", seconds: 20);
    });

    void Refine() => WorkOnWeapon("Tolla", "Refine", weapon =>
    {
        weapon = Now(weapon);
        // Sets the awakenings directly, so that refining does not depend on Awaken having run
        // before.
        weapon.Arousals = 2;
        Server.Items.Save(weapon);
        Me.ShowStatus();
        Command(weapon, "Refine");
        Click(Window<EquipRefineContentView>().refineButton);
        AnswerYes();
        Until(() => Now(weapon).RefineLevel > 0, "a star", seconds: 10);
        Leave();
        Leave();
    });

    void EvolveTwo()
    {
        BeReady();
        BeOneself();
        GoTo(Town);
        int[] kinds = [Blade, Bow];
        foreach (var no in kinds)
            Add(no, Tables.itemData.Find(no)!.upgMaxLv);
        WithMaterials(() =>
        {
            Call("Tolla");
            Choose<Button>("Evolve several");
            var list = Window<ItemTradeListContentView>();
            foreach (var no in kinds)
            {
                // Guarantees that the first entry of this kind exists before it is selected below.
                Until(() => list.left.itemList.GetItems(no).Count > 0, "the thing", seconds: 5);
                Settle();
                list.left.itemList.SelectItem(list.left.itemList.GetItems(no)[0].itemUniqueNo, true);
                Settle();
                Choose<Button>("Choose");
            }
            Settle();
            Click(list.rightSubmitButton!);
            var page = Window<EquipBulkEvolutionDetailContentView>();
            Click(page.submitButton);
            AnswerYes();
            // Success is judged by the closing of the page, not by the items on the server.
            Until(() => !page.Exists(), "the end of the work", seconds: 30);
            Leave();
            Leave();
        });
    }

    void NameEnemy() => WorkOnWeapon("Vesper", "Strong against a race", weapon =>
    {
        var page = Window<EquipAssignRaceTypeContentView>();
        Until(() => page.equipItemList.GetItem(weapon.Uid).itemUniqueNo == weapon.Uid, "the weapon", seconds: 5);
        Settle();
        page.equipItemList.SelectItem(weapon.Uid, true);
        Settle();
        // Picks one of the visible races, then chooses it by its text.
        Choose<TextToggleBar>(Pick(Scenes.FindComponents<TextToggleBar>().FindAll(UIUtil.IsVisible)).text.Value);
        Settle();
        Click(page.decideButton);
        AnswerYes();
        // A new weapon starts with race 0, so whichever race was picked ends the wait.
        Until(() => Now(weapon).Race > 0, "an enemy", seconds: 20);
        Leave();
    });

    void ChangeSet()
    {
        BeOneself();
        if (Me.Field.IsBattle)
            GoTo(Town);
        Look(MainMenuExec.UIManagerKind.EQUIP);
        var page = Window<EquipContentView>();
        Until(() => page.recommendButton.Object.ActiveInHierarchy, "the equipment", seconds: 5);
        Settle();
        Click(page.categoryCells.Single(cell => cell.equipGroup == EquipGroup.EquipSet).button);
        Until(() => page.equipSetViewController.cellList.Count > 0, "the sets", seconds: 5);
        Settle();
        var set = _chance.Next(page.equipSetViewController.cellList.Count);
        // Cells count from 0 but saved sets from 1: cell 0 belongs to key 1.
        var isKept = Mine.Sets.ContainsKey(set + 1);
        // Builds the button's name from two parts: "avatar" gives "avatarLoadButton" for a kept
        // set and "avatarSaveButton" otherwise.
        Click(page.equipSetViewController.cellList[set].Object.FindDeep($"{Pick(["equip", "avatar", "all"])}{(isKept ? "Load" : "Save")}Button")!.Get<Button>()!);
        // Proves only saving. When loading, the key exists already and the wait ends at once.
        Until(() => Mine.Sets.ContainsKey(set + 1), "a set", seconds: 5);
        Pass(2);
        Leave();
    }

    void ChangeBar()
    {
        Look(MainMenuExec.UIManagerKind.SKILL);
        // Closes the skill tree, which opens first if the character has an advanced job.
        if (Scenes.FindComponent<SkillTreeController>() is not null)
            Leave();
        Choose<FrameCategoryView>("Saved bars");
        Window<ShortcutSaveContentView>();
        Pass(1);
        var bar = Pick(Scenes.FindComponents<ShortcutSaveBar>().FindAll(UIUtil.IsVisible));
        // Counted before the click, so that even an immediate answer is noticed.
        var told = Messages.Count;
        // Loads a bar where that is possible and saves to it otherwise.
        Click(bar.loadButton.Interactable ? bar.loadButton : bar.saveButton);
        AnswerYes();
        Until(() => Messages.Count > told, "an answer", seconds: 10);
        Leave();
    }

    /// <summary>Learns a skill. If the character already knows the skill, it is forgotten before.</summary>
    void LearnSkill()
    {
        GrowTo(Math.Max(Mine.Level, 2));
        Mine.JobExp = Math.Max(Mine.JobExp, 100);
        // A known skill must go first, or the final wait for it would succeed without any
        // learning.
        if (Mine.Skills.Remove(DeepBreath))
            Own.StartTask(ShortCutManager.m_inst!.ShortcutSkillLearningCheck());
        Look(MainMenuExec.UIManagerKind.SKILL);
        if (Scenes.FindComponent<SkillTreeController>() is not null)
            Leave();
        var menu = Scenes.FindComponent<SkillMenuController>()!;
        Click(menu.FindCategoryInfoById(GameConstants.FEATURE_ID_NOVICE)!.categoryView.button);
        Until(() => Scenes.FindComponents<SkillMenuBar>().Exists(IsDeepBreath), "what everybody can learn", seconds: 10);
        Settle();
        Click(Scenes.FindComponents<SkillMenuBar>().Find(IsDeepBreath)!);
        var page = Scenes.FindComponent<SkillMenuContentView>()!;
        // Clicks only if the toggle is off, since another click would switch it off again.
        if (!page.popupDisplayToggle.IsOn)
            Click(page.popupDisplayToggle);
        Settle();
        Click(page.levelUpButton);
        Click(Window<SkillLevelUpContentView>().detail.Get<SkillLevelUpDetailView>()!.okButton!);
        // Up to here the new level is only planned; the server learns of it through the submit
        // button and the confirmation below.
        Until(() => Scenes.FindComponent<SkillLevelUpContentView>() is null, "a plan", seconds: 5);
        Settle();
        Click(page.submitButton);
        AnswerYes();
        Until(() => Mine.Skills.Contains(DeepBreath), "a deep breath", seconds: 10);
        Pass(2);
        Leave();

        // A bar without an element yields null, which matches no skill.
        static bool IsDeepBreath(SkillMenuBar bar) => bar.element?.skill_item_no == DeepBreath;
    }
}
