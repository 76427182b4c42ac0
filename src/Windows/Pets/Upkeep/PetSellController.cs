/*
 * Moves pets between a left list of those that may be sold and a right list of those chosen, then
 * sells the right list in one request. StartWindow loads the pets, the player's money and the
 * bonus rate before the page is shown, since StartContent hands the rate to the lists and displays
 * the money. Pets appear as Bag items, in which itemUniqueNo identifies the pet and itemNo its
 * kind. Each move adjusts totalPrice, and SellTask asks, sends, and settles the amounts.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Morvik.Pet;
using SystemExtension.GameNumber;
using static DialogBase;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Lets the player pick several pets and sell them together.</summary>
public sealed class PetSellController : PetTradeListController
{

    ItemSellContentView view = null!;
    float styleBonusRate;
    /// <summary>
    /// accountMoney is fetched once and then kept up to date here after a sale. totalPrice is the
    /// running sum for the right list.
    /// </summary>
    long accountMoney, totalPrice;

    public override string frameTitle => StringTable.GetStringTable(PetManageUI4);

    public static PetSellController Create(PetContentDataObject? petContentData = null, FrameWindowNavigation? navigation = null)
    {
        var window = Create<PetSellController>(navigation);
        window.petContentData = petContentData;
        return window;
    }

    [ModuleInitializer]
    internal static void Register() =>
        PetMenuWindowController.AddWindow(PetMenuWindowController.CategoryType.Sell, PetManageUI4, "item-coin", (pets, navigation) => Create(pets, navigation));

    protected override IEnumerator StartWindow()
    {
        yield return LoadPets();
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(status => accountMoney = status.inAccountMoney));
        yield return CommonUtilBase.WhileConnecting(GuildSkillUtil.GetSellUpSkillStatus(rate => styleBonusRate = rate));
        ShowPage(ItemSellContentView.path, UiWindowNameEnum.PetManageWindow);
    }

    protected override IEnumerator StartContent(ItemTradeListContentView contentView)
    {
        yield return base.StartContent(contentView);
        view = (ItemSellContentView)contentView;
        view.amountLabel.Value = StringTable.GetStringTable(PetSellUI4);
        view.haveMoneyLabel.Value = StringTable.GetStringTable(PetSellUI5);
        view.buyButtonText.Value = StringTable.GetStringTable(PetSellUI11);
        view.buyButton.OnClick.Add(() =>
        {
            if (!taskBlockGroup.isBlocking)
                StartTask(SellTask());
        });
        foreach (var side in sides)
        {
            // Both lists get the same rate that GetAmount uses, so prices in the cells and the
            // total rest on one value.
            side.itemList.styleBonusRate = styleBonusRate;
            side.itemList.infoType = ItemCell.InfoType.sell;
        }
        foreach (var pet in pets.PossessionPets.Where(PetUtil.CheckIfCanConsamed))
        {
            // Pets for which no item can be made are left out.
            if (PetUtil.CreateFakePetItem(pet) is { } item)
                leftList.AddItem(item);
        }
        SortAndFiltering(sortKinds[0], true);
        UpdateBagInfo();
        ShowMoney();
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        AddButton(StringTable.GetStringTable(PetSellUI10), item, chosen => MoveItem(chosen, 1));
    }

    protected override void MoveItem(Bag item, int count)
    {
        // Runs as a task because MoveItemInternal may have to wait for the player's answer.
        StartTask(taskBlockGroup.Alone(() => MoveItemInternal(item, count)));
    }

    protected override void OnMoveToRight(Bag item, int count)
    {
        // Must mirror OnMoveToLeft, or the total drifts: choosing pets worth 300 and 500 gives
        // 800, and putting the first back leaves 500. An entry stands for one pet, so the count
        // plays no part.
        totalPrice += GetAmount(item);
        base.OnMoveToRight(item, count);
    }

    protected override void OnMoveToLeft(Bag item, int count)
    {
        totalPrice -= GetAmount(item);
        base.OnMoveToLeft(item, count);
    }

    protected override void MoveListAfterProcess() => ShowMoney();

    void ShowMoney() => view.ShowMoney(totalPrice, accountMoney, isTooMuch: false);

    /// <summary>
    /// A number without a known kind is worth 0.
    /// </summary>
    long GetAmount(Bag item) => PetUtil.GetPetsElement(item.itemNo)?.PriceWith(styleBonusRate) ?? 0;

    IEnumerator MoveItemInternal(Bag item, int count)
    {
        // Starts as true because most moves need no question. Only a pet with crystal_flg that
        // goes from left to right is asked about.
        var isMeant = true;
        if (isSelectingLeft && pets.GetPetDataWithUniqueID(item.itemUniqueNo).crystal_flg)
            yield return YesNoDialog.Create(isYes => isMeant = isYes,
                StringTable.GetStringTable(PetSellUI7), StringTable.GetStringTable(PetBoxUI26),
                BackgroundType.Tint);
        // Calls the base method, because the override in this class would start this task again.
        if (isMeant)
            base.MoveItem(item, count);
    }

    IEnumerator SellTask()
    {
        // Held until the method ends, including the result dialog, so that the button cannot start
        // a second sale.
        using var block = taskBlockGroup.Block();
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        string?[] names = [.. rightList.GetAllItems().Select(pet => PetUtil.GetPetsElement(pet.itemNo)?.pet_name)];
        yield return YesNoDialog.Create(isYes => isMeant = isYes, StringTable.GetStringTable(PetSellUI7),
            $"{StringTable.GetStringTable(PetSellUI9)}\n\n{names.FirstNames()}", BackgroundType.Tint).ForGood();
        if (!isMeant)
            yield break;
        // The request names single pets by unique number, since two pets of one kind share an
        // itemNo.
        long[] chosen = [.. rightList.GetAllItems().Select(item => item.itemUniqueNo)];
        yield return CommonUtilBase.WhileConnecting(CommonApi.PetSellStart((answer, _) => result = answer, chosen));
        if (result == GAMEAPIRESULT_OK)
        {
            UISoundManager.PlaySound(UISoundManager.SoundType.Buy);
            rightList.ClearAllItem();
            rightList.UpdateDisplay();
            SelectionLeft();
            // The total has to be credited before it is reset: 1,000 with a sale of 300 becomes
            // 1,300 and 0.
            accountMoney += totalPrice;
            totalPrice = 0;
            ShowMoney();
            yield return CommonUtilBase.WhileConnecting(pets.Update_PetInfo());
        }
        // NoRoomText may have a text for this result. If it gives null, the general one is used.
        yield return result == GAMEAPIRESULT_OK ? OkDialog.Tell(PetSellUI12, PetSellUI13) : OkDialog.Tell(PetSellUI19, NoRoomText.Of(result) ?? PvRoomDetailUI20);
    }
}
