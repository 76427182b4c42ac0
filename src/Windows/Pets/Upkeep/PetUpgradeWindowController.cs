/*
 * Lets the player move food from storage into a meal, previews the level that it would give, and
 * feeds the pet. StartWindow works out the food rules and the missing experience before the page
 * is shown, because the lists and limits depend on them. Each move passes CheckMaterialWarning and
 * CheckMoveCountToMaterial, then OnChangeMaterial updates expAmount, from which
 * UpdateTargetItemView derives the preview. UpgradeTask sends the right list and closes the
 * window, and the closing event reports isUpgrade. petData keeps the state from before the meal
 * throughout.
 */
using System.Collections;
using SortKind = SortFilterUtil.SortKind;
using static DialogBase;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Window in which a pet is fed.</summary>
public sealed class PetUpgradeWindowController : ItemUpgradeContentController
{
    const float SecondsOfABar = 0.2f;

    PetUpgradeDataController dataController = null!;
    PetCell targetPetCell = null!;

    /// <summary>The pet in the state that it had when the window opened.</summary>
    PetData petData;
    PetsElement petElement = null!;
    /// <summary>
    /// Food rules for this kind of pet, by item number. The same item may be missing here for
    /// another pet.
    /// </summary>
    Dictionary<int, PetFoodItemElement> foodItemDic = [];

    /// <summary>Experience that the picked food gives, and experience that the pet lacks for its last level.</summary>
    long expAmount, maxUpgradeAmount;

    /// <summary>Whether the pet was fed in this window.</summary>
    public bool isUpgrade { get; private set; }

    public override string frameTitle => StringTable.GetStringTable(PetStrollUI16);

    protected override bool isPseudo => true;

    /// <param name="resultAction">Called when the window closes, with whether the pet was fed.</param>
    /// <param name="dataController">The player's food, already fetched.</param>
    /// <param name="petData">The pet, whose kind must be known.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    public static PetUpgradeWindowController Create(Action<bool>? resultAction, PetUpgradeDataController dataController, PetData petData, FrameWindowNavigation? navi)
    {
        var window = Create<PetUpgradeWindowController>(navi);
        window.dataController = dataController;
        // The same checker that GetMaterial filters with, so sorting and filtering judge items
        // alike.
        window.equipChecker = dataController.EquipChecker;
        window.petData = petData;
        window.petElement = petData.petsElement!;
        window.onCloseWindowEvent.Add(() => resultAction?.Invoke(window.isUpgrade));
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        foodItemDic = GlobalResources.instance.petFoodItemData.GetUseFoodElementDic(petData.pet_no);
        // Also limits how many pieces can be moved. If 250 is missing and a piece gives 100,
        // CheckMoveCountToMaterial allows (250 + 99) / 100 = 3 pieces, and 50 goes to waste.
        maxUpgradeAmount = petElement.ExpToMax(petData.st_lv, petData.st_exp);
        ShowPage(ItemUpgradeContentView.Path);
        yield break;
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        var page = upgradeContentView!;
        // Limits the frames on the right, that is, the stacks in one meal. CheckMaterialWarning
        // enforces it.
        page.right.maxFrameCount = GlobalResources.instance.constData.petMealLimit;
        targetPetCell = UIUtil.CreateUI<PetCell>(PetCell.Path, page.targetCellContainer);
        targetPetCell.Object.Rect.Fill();
        targetPetCell.Button.Navigation.Mode = NavigationMode.None;
        // The page is shared with upgrades that cost money. A meal shows no price, so these texts
        // are hidden.
        foreach (var price in (Text[])[page.AmountLabel, page.Amount, page.HaveMoneyLabel, page.HaveMoney])
            price.Object.Active = false;
        page.materialListTitle.Value = StringTable.GetStringTable(PetStrollUI17);
        page.UpgradeButtonText.Value = StringTable.GetStringTable(PetStrollUI11);
        leftList.noneText?.Value = StringTable.GetStringTable(ItemSelectUI3);
        rightList.noneText?.Value = StringTable.GetStringTable(ItemSelectUI2);
        leftList.infoType = ItemCell.InfoType.upgrade;
        rightList.infoType = ItemCell.InfoType.upgrade;
        page.UpgradeButton.OnClick.Add(() => StartTask(UpgradeTask()));
        CreateItemList();
        enableUpgradeButton = false;
        // The first call has to pass true, because it initializes the experience bar that later
        // calls only move.
        UpdateTargetItemView(true);
    }

    protected override SortKind[] CreateSortType() =>
        [SortKind.PetUpgExp, SortKind.CATEGORY, SortKind.ALPHABET_ASC, SortKind.HP, SortKind.SP, SortKind.Str, SortKind.Int, SortKind.Vit, SortKind.Men, SortKind.Dex];

    protected override void SortAndFiltering(SortKind kind, bool isUpdateScrollValue)
    {
        selectingSide.sortKind = kind;
        // The pet's number is passed along because the experience that an item gives depends on
        // the pet.
        selectingItemList.Sort(kind, petData.pet_no, equipChecker);
        selectingSide.Filter(isUpdateScrollValue);
    }

    protected override InventoryType[] UsingInventoryTypes() => dataController.Inventories;

    /// <summary>
    /// Subtracts the pieces already picked: a stack of 10 with 3 on the right is listed with 7, and
    /// a stack picked completely is dropped. The copy made by "with" leaves the fetched stack
    /// unchanged.
    /// </summary>
    protected override List<Bag> GetMaterialList(InventoryType type) =>
    [
        .. dataController.GetMaterial(type, petData.pet_no)
            .Select(item => item with { itemCount = item.itemCount - rightList.GetItem(item.itemUniqueNo, isLeaderOnly: false).itemCount })
            .Where(item => item.itemCount > 0),
    ];

    protected override bool CheckIgnoreMaterial(Bag item) => item.itemCount > 0;

    protected override void OnUpdateCell(ItemCellDispData disp, Bag item) => disp.upgradeAmount = WorthOf(item);

    protected override IEnumerator CheckMaterialWarning(Action<bool> result, Bag item, int count)
    {
        // With all frames in use, a stackable item may still be added if its kind is already on
        // the right, as it can join that stack. An item with a maxStack of 1 always needs a new
        // frame.
        var isFull = rightList.frameCount >= currentContent!.right.maxFrameCount && (item.itemElement!.maxStack < 2 || rightList.GetItems(item.itemNo).Count == 0);
        // A refusal shows a dialog and does not call result. If both reasons apply, the full meal
        // is the one named.
        if (expAmount >= maxUpgradeAmount || isFull)
            yield return OkDialog.Tell(WarehouseDepositUI18, isFull ? WarehouseDepositUI20 : PetStrollUI14);
        else if (Equip.EquipUpgradeUtil.GetConfirmMessageOfValuableItem(item) is { Length: > 0 } warning)
            yield return YesNoDialog.Create(result, StringTable.GetStringTable(WarehouseDepositUI14), warning, BackgroundType.Tint);
        else
            result(true);
    }

    /// <summary>Limits the number of pieces to those that the pet needs. The last piece may give more than is needed.</summary>
    protected override int CheckMoveCountToMaterial(Bag item, int count) =>
        WorthOf(item) is > 0 and var worth ? (int)Math.Min(count, (maxUpgradeAmount - expAmount + worth - 1) / worth) : 0;

    protected override void OnChangeMaterial(Bag item, int count)
    {
        // A running sum, not a recount: 3 pieces worth 100 add 300. A change to the right list
        // that bypasses this method would make the preview and the limits wrong.
        expAmount += WorthOf(item) * count;
        enableUpgradeButton = rightList.frameCount > 0;
    }

    protected override void UpdateTargetItemView(bool initialize)
    {
        // rest is what is still missing for the next level, and need is what that whole level
        // takes. With need 200 and rest 50, rate is 0.75. At need 0, rate stays 0 and the division
        // is avoided.
        var (level, rest, need) = petElement.LevelAfter(petData.st_lv, petData.st_exp, expAmount);
        var rate = need > 0 ? (float)(need - rest) / need : 0;
        // At the last level there is no further level to fill, so the bar shows the end of the previous level.
        var (barLevel, barRate) = level == petElement.max_lv ? (level - 1, 0.9999f) : (level, rate);
        var page = upgradeContentView!;
        if (initialize)
            expBarController.Initialize(barLevel, barRate, page.expBarTransform);
        else
            expBarController.Set(barLevel, barRate, SecondsOfABar);
        page.untilNextLevelText.Value = need > 0 ? StringTable.GetStringTable(PetSynEvoMenuUI34, $"{rest:#,0}") : "";
        // The cast cuts off the fraction, so a rate of 0.756 shows as 75.
        page.currentLevelText.Value = LevelText.Of(level, petElement.max_lv, (int)(rate * 100), before: petData.st_lv);
        var cell = new PetCellDispData();
        // Shows a copy with the previewed level. petData itself must stay as it was, since later
        // previews and Report start from it.
        cell.Initialize(petData with { st_lv = level });
        targetPetCell.SetInfo(cell);
    }

    /// <summary>
    /// Items that this pet cannot eat are worth 0. CheckMoveCountToMaterial then returns 0 and does
    /// not divide by it.
    /// </summary>
    long WorthOf(Bag item) => foodItemDic.TryGetValue(item.itemNo, out var rule) ? rule.exp : 0;

    IEnumerator UpgradeTask()
    {
        const string key = "PetUpgradeWindowController::UpgradeTask";
        // There is no yield between this check and taking the block, so two quick clicks cannot
        // both get through.
        if (taskBlockGroup.CheckBlock(key))
            yield break;
        using (taskBlockGroup.Block(key))
        {
            var isMeant = false;
            var result = GAMEAPIRESULT_FAIL;
            yield return YesNoDialog.Create(isYes => isMeant = isYes,
                StringTable.GetStringTable(PetStrollUI8), StringTable.GetStringTable(PetStrollUI9),
                BackgroundType.Tint);
            if (!isMeant)
                yield break;
            PetData? fed = null;
            yield return CommonUtilBase.WhileConnecting(Feed());
            // Set before the dialog, so that the closing event reports the meal correctly.
            isUpgrade = result == GAMEAPIRESULT_OK;
            if (isUpgrade)
                SoundManager.AddWorkSound("Sound/314_MUNCH");
            if (isUpgrade && PlayerController.inst.PetCtrl is { } follower && petData.IsTakenBy(PlayerController.inst.playerNo))
                follower.Rejoice();
            // fed stays null if the second request brings no pet. The report then falls back to
            // the old state.
            yield return OkDialog.Create(null, StringTable.GetStringTable(PetSynEvoMenuUI1),
                isUpgrade ? Report(fed ?? petData) : StringTable.GetStringTable(BlackListReportUI8));

            IEnumerator Feed()
            {
                // Sends the unique number, the item number and the count of each stack, because
                // only part of a stack may have been picked.
                yield return CommonApi.PetFeedStart(answer => result = answer, petData.pet_uid,
                    [.. rightList.GetAllItems().Select(item => new MinimumItemInfo(item.itemUniqueNo, item.itemNo, item.itemCount))]);
                // The new state is fetched only after a successful meal, within the same
                // connection wait.
                if (result == GAMEAPIRESULT_OK)
                    yield return CommonApi.GetPetInfoStart(pet => fed = pet, petData.pet_uid);
            }
        }
        // Runs once the block is released. A failed meal closes the window as well, while
        // declining the question leaves it open with the food still picked.
        Close();
    }

    string Report(PetData fed)
    {
        // Both states are measured against the same petElement, so the difference in status comes
        // from the level alone.
        return $"{StringTable.GetStringTable(PetSynEvoMenuUI29)}\n\n{LevelOf(petData)}→<color=yellow>{LevelOf(fed)}</color>\n\n"
            + PetUtil.GetChangeValueStatusText(petElement.StatusAt(petData.st_lv), petElement.StatusAt(fed.st_lv));

        string LevelOf(PetData pet) => LevelText.Of(pet.st_lv, petElement.max_lv, PetUtil.GetLvPer(pet));
    }
}
