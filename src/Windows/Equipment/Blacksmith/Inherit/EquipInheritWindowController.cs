/*
 * Lets the player choose an echo and exchange the additional values of one piece of equipment for
 * those of the echo. StartWindow prepares the page and fills the list from one storage place;
 * choosing another place fills it again through List. ShowResult keeps price, preview and button
 * in step with the chosen echo. The button starts MaterialSelectCommand, which asks, sends the
 * request and then either closes the window or leaves it open for another try. The fields set in
 * Create must be in place before StartWindow runs.
 */
using System.Collections;
using EquipInherit;
using SystemExtension.GameNumber;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

namespace GELM;

/// <summary>
/// Lists the echoes (items with values to take over) that fit a piece of equipment, shows the values that each would give it, and lets it
/// take one over.
/// </summary>
public sealed class EquipInheritWindowController : ItemListController
{
    /// <summary>
    /// The first entry is also the order in which the list opens.
    /// </summary>
    static readonly SortKind[] sortTypes =
        [SortKind.Rank_Desc, SortKind.Rank_Asc, SortKind.ALPHABET_ASC, SortKind.Str, SortKind.Int, SortKind.Vit, SortKind.Men, SortKind.Dex];

    Action<bool> onClose = null!;
    EquipInheritDataController dataController = null!;
    Bag upgradeTarget;

    public override string frameTitle => Text(EquipInheritUI4);

    protected override bool isPseudo => true;

    /// <summary>
    /// The cast holds because the only category added in StartWindow uses the path of this view.
    /// </summary>
    EquipInheritContentView contentView => (EquipInheritContentView)currentContent!;

    /// <summary>
    /// Counts as 0 while no status is loaded, so an echo with a price cannot be bought then.
    /// </summary>
    long money => dataController.statusResponse?.inAccountMoney ?? 0;

    /// <param name="onClose">Called before the window closes if the piece took over an echo.</param>
    /// <param name="upgradeTarget">The piece of equipment.</param>
    /// <param name="dataController">The player's items; the caller disposes them.</param>
    /// <param name="navi">Stack of windows on which the window opens.</param>
    public static EquipInheritWindowController Create(Action<bool> onClose, Bag upgradeTarget, EquipInheritDataController dataController, FrameWindowNavigation? navi)
    {
        var window = Create<EquipInheritWindowController>(navi);
        window.onClose = onClose;
        window.upgradeTarget = upgradeTarget;
        window.dataController = dataController;
        window.equipChecker = dataController.EquipChecker;
        return window;
    }

    /// <summary>Adds the values that an echo gives to its row.</summary>
    internal static void ShowGains(ItemCellDispData row, Bag echo) =>
        row.AddValue(string.Join(' ', (echo.additional_status_array ?? []).Select(ItemDescription.CreateRandomStatusParamText)));

    protected override IEnumerator StartWindow()
    {
        AddCategory(0, "", EquipInheritContentView.Path);
        SelectCategoryById(0);
        frameWindow.titleText.Value = frameTitle;
        // The code below needs the page of the selected category, so it waits for the end of the
        // frame before it reads contentView.
        yield return EndOfFrame.Wait;
        var page = contentView;
        page.weightRoot.Active = false;
        page.frameRoot.Active = false;
        page.Command.Active = false;
        page.FilterDownMenu.Object.Active = false;
        page.DisplayOptionButton.Object.Active = false;
        // Set once and not refreshed, because the window closes after a successful exchange.
        page.beforeItemCell.SetInfo(new(upgradeTarget, null, 0, false));
        itemList.onLoadCell = ShowGains;
        itemList.noneText?.Value = dataController.WhyNoMaterial(upgradeTarget);
        page.haveMoneyValue.Value = money.MoneyText().MoneyPrefixed();
        page.okButton.OnClick.Add(() => StartTask(MaterialSelectCommand(itemList.GetItem(itemList.selectingCellItemUniqueNo))));
        // The drop-down reports an index, which is looked up in this same array, so the labels
        // must keep the order of the array.
        var places = dataController.InventoryTypes;
        extrtaDropDown.Object.Active = true;
        extrtaDropDown.ClearOptions();
        extrtaDropDown.AddOptions(BlacksmithUtil.InventoryTypesToStrings(places));
        extrtaDropDown.OnValueChanged.Add(place => List(places[place]));
        // Opens the first place that holds a fitting echo: counts of 0, 0 and 3 give index 2. If
        // no place has one, FindIndex returns -1 and Math.Max turns it into 0, so the first place
        // is shown with the text for an empty list. The array must have at least one entry.
        var first = Math.Max(0, Array.FindIndex(places, type => dataController.GetMaterialItemList(upgradeTarget, type).Count > 0));
        extrtaDropDown.SetSilently(first);
        // Fills the list directly instead of relying on the handler of the drop-down.
        List(places[first]);
        frameWindowNavigation.PushFrameWindow(this, false);
    }

    protected override void SettingFilteringType() => filteringTypes = [FilteringType.ASTERISK];

    protected override void CreateDetailFilteringButtons()
    {
    }

    protected override void CreateSortElement()
    {
        SetSortKinds(sortTypes);
        sortKind = sortTypes[0];
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        ShowResult(itemList.GetItem(item.itemUniqueNo));
    }

    void List(InventoryType place)
    {
        // Clears the result first, so that the preview and price of an echo from the previous
        // place do not remain if the new place is empty.
        ShowResult(null);
        itemList.AddRangeItem(dataController.GetMaterialItemList(upgradeTarget, place), sortKind);
        SortAndFiltering(sortKind);
        itemList.InitialSelectionSetting(0, 0, true);
    }

    // Without a chosen echo, price and result stay empty.
    void ShowResult(Bag? echo)
    {
        var page = contentView;
        // Without an echo the cost is 0, which would pass the money test, so the button below also
        // requires an echo. A cost equal to the money is accepted: 500 of 500 enables the button,
        // 501 of 500 does not.
        var cost = echo?.itemElement is { } kind ? EquipInheritUtil.GetCost(kind) : 0;
        page.costMoneyValue.Value = NeedText.Mark(cost.MoneyText().MoneyPrefixed(), cost <= money);
        page.okButton.Interactable = echo is not null && cost <= money;
        page.afterItemCell.Object.Active = echo is not null;
        // The preview is a copy of the target whose whole array of additional values is replaced,
        // not merged. A target with Str 3 and an echo with Int 5 give a preview with Int 5 only.
        if (echo is { } chosen)
            page.afterItemCell.SetInfo(new(upgradeTarget with { additional_status_array = chosen.additional_status_array }, null, 0, false));
    }

    IEnumerator MaterialSelectCommand(Bag echo)
    {
        // A second click while an exchange is running stops here, as does a click without a chosen
        // echo, for which itemNo is 0.
        if (taskBlockGroup.CheckBlock() || echo.itemNo == 0)
            yield break;
        using (taskBlockGroup.Block())
        {
            var isMeant = false;
            // Stays null unless an answer with a code arrives, and null is handled below as no
            // answer from the server.
            var code = default(ServerApiResult?);
            var after = upgradeTarget;
            yield return YesNoDialog.Create(yes => isMeant = yes, Text(EquipInheritUI6),
                StringTable.GetStringTable(EquipInheritUI7, upgradeTarget.fullName, echo.fullName), BackgroundType.Tint);
            if (!isMeant)
                yield break;
            yield return CommonUtilBase.WhileConnecting(dataController.StartUpgrade((answer, item) => (code, after) = (answer, item), upgradeTarget, echo));
            if (code == GAMEAPIRESULT_OK)
            {
                EffectManager.StartSuccessEffect();
                UISoundManager.PlaySound(UISoundManager.SoundType.BuildUp);
                yield return ItemChangeOkDialog.Create(null, Text(EquipInheritUI8), Text(EquipInheritUI9), upgradeTarget, after);
            }
            else
            {
                // A refusal with a code leaves the window open, so the player can choose another
                // echo. A null code goes on to the report and to closing, just as success does.
                yield return OkDialog.Create(null, Text(EquipInheritUI10), Text(ErrorOf(code)), BackgroundType.TintButton);
                // Without an answer from the server, the echo may be used up, so the window closes instead of showing old data.
                if (code is not null)
                    yield break;
            }
            // Also reported when no answer came, since the item may have changed; the caller must
            // not take true as proof of success.
            onClose(true);
        }
        // Reached only after success or a missing answer, and after the block has been released.
        // The other ways out leave the method earlier.
        Close();
    }

    /// <summary>
    /// Null stands for a missing answer. Codes without their own text share the general one at the
    /// end.
    /// </summary>
    static StringTable.TableData ErrorOf(ServerApiResult? result) => result switch
    {
        null => Common_Error_Default,
        GAMEAPIRESULT_TOO_LOW_MONEY => Error_NotEnoughGold,
        GAMEAPIRESULT_ITEM_LOCKED => EquipInheritError3,
        GAMEAPIRESULT_MATERIA_NOT_COST_ITEM => EquipInheritError4,
        GAMEAPIRESULT_MATERIA_NOT_TARGET_ITEM or GAMEAPIRESULT_MATERIA_NOT_SAME_ITEM_TYPE or GAMEAPIRESULT_MATERIA_NOT_OVER_WRITE => EquipInheritError1,
        GAMEAPIRESULT_MATERIA_NOT_INCLUDE_MATERIA_GROUP_ID => EquipInheritError2,
        _ => EquipInheritUI11,
    };

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
