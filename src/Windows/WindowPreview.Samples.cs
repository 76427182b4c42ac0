using GELM;
using GELM.Achievement;
using GELM.Preview;
using GELM.Quest;
using static InventoryListResponsePacket;

// What windows show that are empty without a game around them.
public sealed partial class WindowPreview
{
    const int Thread = 4030011, Skein = 4030012, Spool = 4030013;
    const int LeafBlade = 2010011, StrawHat = 3010021, Spark = 4, DeepBreath = 111;

    /// <summary>Windows that take what they show when they are opened.</summary>
    static readonly Dictionary<string, Func<Component>> Openers = new()
    {
        ["GELM/Common/ItemIcon"] = () =>
        {
            var icon = ItemIcon.Create(CanvasManager.instance.GetLayer(CanvasManager.Layer.Dialog));
            icon.SetItemInfo(Item(LeafBlade));
            return icon;
        },
        ["GELM/Common/MenuWindowBase"] = () =>
        {
            var menu = MenuWindowBase.Create("What can I do for you?", default, () => { });
            foreach (var choice in (string[])["Talk", "Buy", "Sell", "Weave a kite", "Ask for the way"])
                menu.AddButton(choice);
            return menu;
        },
        ["GELM/Config/ConfigWindowContentView"] = () =>
        {
            var settings = new Config.ConfigSetting(fromTitle: true);
            RunInner(settings.Load());
            return ConfigWindowController.Create(new(StringTable.GetStringTable(StringTable.TableData.OptionMenuUI1), settings.data), null);
        },
        ["GELM/Dialog/ItemChangeOkDialog"] = () => ItemChangeOkDialog.Create(null, "It worked", "The loom has woven its power anew.", Owned(LeafBlade), Owned(StrawHat)),
        ["GELM/Dialog/ItemChangeYesNoDialog"] = () => ItemChangeYesNoDialog.Create(null, "Weave it anew?", "This cannot be undone.", Owned(LeafBlade), Owned(StrawHat)),
        ["GELM/Dialog/OkDialogWithItem"] = () =>
        {
            var dialog = OkDialogWithItem.Create(null, "You received", "It is in your bag.");
            dialog.SetItem(Item(StrawHat).iconPath, Item(StrawHat).jpName, 12);
            return dialog;
        },
        ["GELM/Dialog/SelectValueDialog"] = () => SelectValueDialog.Create(null, "Report a player", "What happened?", ["Insults in the chat", "Cheating", "Something else"]),
        ["GELM/Dialog/SkillChangeYesNoDialog"] = () =>
        {
            var dialog = SkillChangeYesNoDialog.Create(null, "Replace this skill?", "The button will use the new one.", "Yes", "No");
            dialog.SetBeforeItem(GlobalResources.instance.skillItemData.Find(Spark)!);
            dialog.SetAfterItem(GlobalResources.instance.skillItemData.Find(DeepBreath)!);
            return dialog;
        },
        ["GELM/InformTextWindow/InformTextWindow"] = () =>
        {
            InformTextWindow.ShowText("Your kite has arrived in Low Loom.");
            InformTextWindow.ShowText("<color=yellow>You have learned Leaf sweep.</color>");
            return InformTextWindow.instance;
        },
        ["GELM/ItemDetail/ItemDetailContentView"] = () => ItemDetailController.Create(Item(StrawHat), null),
    };

    static ChrStatResponsePacket Juniper => new()
    {
        inBaseLv = 4, inJobNo = 1, inNowExp = 120, inNeedExp = 310, inJobNowExp = 96, inHP = 305, inMaxHP = 330, inSP = 120, inMaxSP = 125,
        inBaseSTR = 7, inBaseINT = 1, inBaseVIT = 1, inBaseMEN = 1, inBaseDEX = 1, beforeAdjustLevelAddDex = 2, hasBeforeValue = true, inStatPt = 3,
        inAtkToPlayer = 46, inAtkToMob = 46, inMatkToPlayer = 20, inMatkToMob = 20, inAddPhysicDefToPlayer = 6, inAddMdefToPlayer = 4, inHIT = 7,
        equipRank = 1.5f, inspection = 89, inspectionRank = 3, inspectionDisplay = true,
    };

    static GetCharacterProfileRespons.CharacterProfileInfo Mirel => new()
    {
        character_no = 1204, character_name = "Mirel", level = 42, job_no = 1, inspection_index = 1311, equipRank = 12.5f, release_enabled = true, create_date = 1790000000,
        message = "I mend kites and old quarrels. Two more for the harbour run?",
    };

    static void FillIn(SceneObject window)
    {
        foreach (var viewer in window.GetAllBelow<AvatarViewer>())
            viewer.PreviewStart(AvatarUtilBase.GetDefaultAvatar(1));
        if (window.GetBelow<PetListContentView>() is { } pets)
            FillIn(pets.ContentArea);
        if (window.GetBelow<SortListContentView>() is { } evolving)
            FillIn(evolving.ContentArea);
        foreach (var viewer in window.GetAllBelow<PetViewer>())
            viewer.PreviewStart(int.TryParse(viewer.Object.Tag, out var petNo) ? petNo : GlobalResources.instance.petCollectsData.elements[0].pet_no);
        if (window.GetBelow<PetFirstSelectContentView>() is { } gifts)
            gifts.SetList([.. GlobalResources.instance.constData.firstGiftPets.Select(no => GlobalResources.instance.petsData.Find(no)!)]);
        window.Get<PagedMessageWindow>()?.SetMessageInfo(
            "<model=npc/m_smt_0001/m_smt_0001;anchor=left>The wind tore our watch banner in the night, and every ball of wool on this island "
            + "has grown legs. Bring me twelve, and I will put a new edge on that crook of yours.", "Bram, loom smith", null);
        window.Get<PlayerSelectWindow>()?.SetList(
            [new("Mirel", 1204, 42, "Threadmage", "Online"), new("Torvan", 311, 27, "Blade", "Channel 3"), new("Suli", 98, 12, "Skyarcher", "Offline")]);
        window.Get<CharacterSelectWindow>()?.SetCharaList(new()
        {
            inChrMax = 3,
            inCharaInfo = [new() { inCharaNo = 1204, inCharaName = "Mirel", inLv = 42, inJobNo = 1 }, new() { inCharaNo = 311, inCharaName = "Torvan", inLv = 27, inJobNo = 1 }],
        }, validExtension: false);
        window.GetBelow<RestoreCharacterContentView>()?.SetList(
            [new() { number = 1204, name = "Mirel", level = 42, feature_no = 4 }, new() { number = 311, name = "Torvan the Patient", level = 27, feature_no = 2 }]);
        if (window.GetBelow<StatusContentView>() is { } numbers)
            numbers.Object.Add<StatusContentViewController>().SetContent(Juniper);
        window.GetBelow<ProfileContentView>()?.Object.Add<ProfileContentViewController>().SetContent(Mirel, isOwn: true);
        window.GetBelow<ProfileAvatarContentView>()?.Object.Add<ProfileAvatarContentViewController>().SetContent(AvatarUtilBase.GetDefaultAvatar(1)!);
        window.GetBelow<ProfileFunctionContentView>()?.Object.Add<ProfileFunctionContentViewController>().ShowAll();
        if (window.GetBelow<PlayerSelectContentView>() is { } friends)
            FillIn(friends);
        window.Get<ProfileReportDialogController>()?.UpdateContent(Mirel);
        window.GetBelow<NameHistoryContentView>()?.SetContent(
            [new() { old_name = "Mira", new_name = "Mirabel", timestamp = 1790000000 }, new() { old_name = "Mirabel", new_name = "Mirel", timestamp = 1798000000 }]);
        if (window.GetBelow<StatusUpContent>() is { } growth)
        {
            var plan = new StatusUpData();
            plan.SetStatus(Juniper);
            plan.TryChange(plan.barDataDic[StatusUpData.StatusType.STR], 2);
            growth.Object.Add<StatusUpContentController>().InitTask(plan);
        }
        if (window.GetBelow<RecipeCategoryContentView>() is { } workshop)
            FillIn(workshop);
        if (window.GetBelow<ItemTradeListContentView>() is { } trade)
            FillIn(trade);
        if (window.GetBelow<ItemExchangeContentView>() is { } exchange)
            FillIn(exchange);
        if (window.GetBelow<ParameterListView>() is { } values)
            FillIn(values.GetGroup());
        if (window.GetBelow<QuestContentView>() is { } quests)
            quests.Object.Add<QuestContentViewController>().SetContent(SomeQuests());
        if (window.GetBelow<AchievementContentView>() is { } deeds)
            FillIn(deeds);
        window.GetBelow<MobBookDetailContentView>()?.SetInfo(GlobalResources.instance.monsterData.FindAll(_ => true));
    }

    static void FillIn(PlayerSelectContentView friends)
    {
        friends.targetList.Initialize();
        friends.selectedList.Initialize();
        friends.targetList.AddRangeItem([new() { inCharaNo = 1204, inCharaName = "Mirel", inLevel = 42, inJobNo = 1, inLogined = true },
            new() { inCharaNo = 311, inCharaName = "Torvan the Patient", inLevel = 27, inJobNo = 3, login_date = Clock.LocalTime.DateTime.AddDays(-3) }]);
        friends.targetList.UpdateContent();
        friends.selectedList.UpdateContent();
    }

    static void FillIn(RecipeCategoryContentView workshop)
    {
        workshop.SetTexts(isMoneyUsed: true);
        foreach (var kind in (string[])["Drinks", "From the hearth", "For the road", "To wear"])
            workshop.AddCategoryCell(() => { }, kind);
        foreach (var recipe in GlobalResources.instance.clientRecipesData.Find(ClientRecipesElement.RecipeType.Npc))
            workshop.AddRecipeCell(() => { }, recipe, isEnoughMaterial: recipe.recipe_no != 1);
        workshop.AddCreationProductCell(Item(StrawHat), "Straw hat x1", 80);
        workshop.AddConditionInfo("Level:12～99", isMet: false);
        workshop.AddMaterialCell(Item(LeafBlade), "Leaf blade +5", 2, isEnough: true);
        workshop.AddMaterialCell(Item(StrawHat), "Straw hat x3", 1, isEnough: false);
    }

    static void FillIn(ItemTradeListContentView trade)
    {
        int[] things = [Thread, Skein, Spool, StrawHat, LeafBlade];
        var (left, right) = (trade.left.itemList, trade.right.itemList);
        (left.equipChecker, right.equipChecker) = (new(), new());
        left.AddRangeItem(things.Select((no, at) => new Bag { itemNo = no, itemUniqueNo = at + 1, itemCount = Item(no).maxStack > 1 ? 40 - 13 * at : 1, upgrade_count = 1 }));
        right.AddRangeItem([new() { itemNo = Thread, itemUniqueNo = 1, itemCount = 5 }, new() { itemNo = Skein, itemUniqueNo = 2, itemCount = 2 }]);
        trade.chosen.Show(left.GetItem(1), left, (_, _) => Array.Empty<object>().GetEnumerator());
        if (trade is not ItemUpgradeContentView feeding)
            return;
        var cell = UIUtil.CreateUI<ItemCell>(ItemCell.path, feeding.targetCellContainer);
        cell.Object.Rect.Fill();
        cell.SetInfo(new(new Bag { itemNo = LeafBlade, upgrade_count = 4, atkToPlayer = 9, atkToMob = 9 }, null, 0, false));
        feeding.currentLevelText.Value = "Lv <color=#00ff00>4</color>/10 (40%)";
    }

    static void FillIn(ItemExchangeContentView exchange)
    {
        foreach (var kind in (string[])["For the road", "To wear", "For a spark"])
            exchange.AddCategoryCell(() => { }, kind);
        for (var offer = 1; offer <= 10; offer++)
            exchange.AddProductCell(() => { }, GlobalResources.instance.itemExchangeLineupData.Find(offer)!, stockNum: 2 * offer);
        exchange.ShowItem(Item(StrawHat));
    }

    static void FillIn(ParameterListCellGroup group)
    {
        group.SetHeaderText("Strength");
        var block = group.GetBlock();
        var (names, values) = (block.GetPage(), block.GetPage());
        foreach (var (name, value) in new[] { ("Attack", "1,204"), ("Magic attack", "311"), ("Defence", "980"), ("Critical hits", "12 %") })
        {
            names.GetCell().SetLabelText(name);
            values.GetCell().SetValueText(value);
        }
    }

    /// <summary>Those of somebody who has come far.</summary>
    static List<QuestInfo> SomeQuests()
    {
        const int next = 12;
        PlayerController.inst.playerStatus.level = next;
        var quests = GameSystem.inst.questData.questInfoList;
        quests.AddRange(GlobalResources.instance.questData.FindAll(_ => true).Select(quest =>
            new QuestInfo { element = quest, acceptStatus = quest.questId < next ? AcceptStatus.Reported : AcceptStatus.Accept, isWaitReport = quest.questId == next }));
        return quests;
    }

    /// <summary>Every third is done, and the reward of every second of these still waits.</summary>
    static void FillIn(AchievementContentView view)
    {
        var deeds = GameSystem.inst.achieveData;
        deeds.achieveInfoList = [.. GlobalResources.instance.achievementData.FindAll(_ => true).Select((deed, at) => new AchievementInfo(deed)
        {
            status = new() { value_a = deed.denominatorValue / 3 },
            clearInfo = at % 3 == 0 ? new() { gained = at % 2 == 0 } : null,
        })];
        QuestQuotaInfo quota = new() { groupNo = deeds.achieveInfoList[0].element.achieveGroupNo, clearCount = 5 };
        quota.progressInfoList.AddRange(GlobalResources.instance.achieveQuotaData.elements.Where(step => step.groupNo == quota.groupNo)
            .Select(step => new QuestQuotaProgressInfo(step, step.clearCount <= quota.clearCount, isGained: false)));
        view.Object.Add<AchievementContentViewController>().SetContent([.. deeds.showAchieveInfoList], [quota]);
    }

    static ItemElement Item(int no) => GlobalResources.instance.itemData.Find(no)!;

    static Bag Owned(int no) => new() { itemCount = 1, dummyItemElement = Item(no), isDummy = true };

    static void FillIn(LayoutRect pets)
    {
        foreach (var kind in GlobalResources.instance.petCollectsData.elements.Take(9))
            PetContentCellViewController.Create(new() { pet_no = kind.pet_no, st_lv = 4, lock_flg = kind.pet_no % 3 == 0 }, _ => { }).Object.SetParent(pets.Object, keepWorld: false);
    }
}
