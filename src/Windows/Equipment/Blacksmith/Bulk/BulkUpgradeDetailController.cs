using System.Collections;
using static GELM.BulkUpgradePlan;
using Bag = InventoryListResponsePacket.Bag;
using ItemType = GELM.EquipBulkUpgradeItemType;

namespace GELM;

/// <summary>
/// Shows which of the shared materials each of several items (or pets) gets, lets the player change their order, and feeds them all.
/// </summary>
public abstract class BulkUpgradeDetailController : BulkDetailController
{
    const int MostCells = 8;

    ItemType tab;
    List<Contents> given = [];
    TaskHandle? description;

    protected EquipBulkUpgradeDetailContentView view { get; private set; } = null!;

    protected override string pagePath => EquipBulkUpgradeDetailContentView.path;

    protected abstract BulkUpgradePlan plan { get; }

    protected abstract Wordings wordings { get; }

    /// <param name="Targets">Title of the list of targets: items or pets that gain levels.</param>
    /// <param name="Materials">Title of the list of materials.</param>
    /// <param name="Up">Button that moves a target towards the top.</param>
    /// <param name="Down">Button that moves a target towards the end.</param>
    /// <param name="Given">Title of the materials that the chosen target gets.</param>
    /// <param name="Nothing">Text for a target that gets no materials.</param>
    /// <param name="Submit">Button that begins.</param>
    protected readonly record struct Wordings(StringTable.TableData Targets, StringTable.TableData Materials, StringTable.TableData Up, StringTable.TableData Down,
        StringTable.TableData Given, StringTable.TableData Nothing, StringTable.TableData Submit);

    /// <summary>Row for one of the items or pets that gain levels.</summary>
    protected abstract ItemCellDispData CellOf(Bag target);

    /// <summary>Experience that one piece of a material gives, regardless of the item or pet that is fed.</summary>
    protected abstract long WorthOf(Bag material);

    /// <summary>Describes the chosen item or pet.</summary>
    protected abstract IEnumerator Describe(Action<string> tell, Bag target);

    /// <summary>Shows the values that an item or pet will have after feeding.</summary>
    protected abstract void ShowExpected(UpgradeSet set);

    /// <summary>Asks the player to confirm the whole plan.</summary>
    protected abstract IEnumerator Confirm(Action<bool> result);

    /// <summary>Feeds one item or pet, and notes the result.</summary>
    protected abstract IEnumerator Feed(UpgradeSet set);

    protected abstract OkDialog TellResult();

    public override void OnStartContent(CategoryInfo info)
    {
        view = (EquipBulkUpgradeDetailContentView)info.contentView!;
        view.SetTabTexts(Text(wordings.Targets), Text(wordings.Materials));
        view.itemList.SetButtonTexts(Text(wordings.Up), Text(wordings.Down));
        view.materialListTitleText.Value = Text(wordings.Given);
        view.materialNoneText.Value = Text(wordings.Nothing);
        view.submitButtonText.Value = Text(wordings.Submit);
        view.submitButton.OnClick.Add(() => Run(OnUpgradeButtonTask));
        view.itemList.load = LoadCell;
        view.itemList.onSelect = OnSelect;
        view.itemList.onMove = (from, to) => plan.ChangePriorityItemList(tab, from, to);
        view.materialScrollController.onLoadCellEvent.Add(LoadGivenCell);
        view.equipToggle.OnValueChanged.Add(isOn => SwitchToggle(isOn ? ItemType.Equip : ItemType.Material));
        SwitchToggle(ItemType.Equip);
    }

    /// <summary>Shows the price. The button stays disabled if no item or pet gets any materials.</summary>
    protected virtual void ApplyCostAndHaveMoney() => view.submitButton.Interactable = plan.upgradeSetList.Exists(IsFed);

    protected void ShowLevel(int level, int before, int last, float rate, string rest)
    {
        view.levelTitleText.Value = LevelText.Of(level, last, (int)(rate * 100), before);
        view.levelGaugeImage.FillAmount = level >= last ? 1 : rate;
        view.levelExpText.Value = rest;
    }

    void SwitchToggle(ItemType type)
    {
        tab = type;
        view.upgradeContentsRoot.Active = type == ItemType.Equip;
        view.itemList.infoType = type == ItemType.Equip ? ItemCell.InfoType.normal : ItemCell.InfoType.upgrade;
        view.itemList.Show(plan.GetSelectItemInfoList(type).Count);
    }

    (ItemCellDispData, bool) LoadCell(int index)
    {
        var item = plan.GetSelectItemInfoList(tab)[index].item;
        return tab == ItemType.Equip ? (CellOf(item), !IsFed(plan.upgradeSetList[index])) : (MaterialCell(item, WorthOf(item)), false);
    }

    void OnSelect(int index)
    {
        var item = plan.GetSelectItemInfoList(tab)[index].item;
        view.descriptionScrollView.VerticalNormalizedPosition = 1;
        if (tab == ItemType.Material)
        {
            description?.Stop();
            view.descriptionText.Value = ItemDescription.GetLocalDescription(item).desc;
        }
        else
        {
            RestartTask(ref description, Describe(text => view.descriptionText.Value = text, item));
            ShowSet(plan.upgradeSetList[index]);
        }
        ApplyCostAndHaveMoney();
    }

    void ShowSet(UpgradeSet set)
    {
        given = set.materialContentsList;
        view.materialNoneText.Object.Active = given.Count == 0;
        view.materialScrollController.contentCount = given.Count;
        view.materialScrollController.cellViewCount = Math.Min(given.Count, MostCells);
        view.materialScrollController.scrollRect.VerticalNormalizedPosition = 1;
        view.materialScrollController.Reload();
        ShowExpected(set);
    }

    void LoadGivenCell(SceneObject cell, int index)
    {
        if (index < given.Count)
            cell.Get<ItemCell>()!.SetInfo(MaterialCell(given[index].item, given[index].exp), ItemCell.InfoType.upgrade);
    }

    IEnumerator OnUpgradeButtonTask()
    {
        var isMeant = false;
        yield return Confirm(answer => isMeant = answer);
        if (!isMeant)
            yield break;
        yield return DoAll(plan.upgradeSetList.Where(IsFed).Select(Feed));
        yield return TellResult();
    }

    static bool IsFed(UpgradeSet set) => set.materialContentsList.Count > 0;

    static ItemCellDispData MaterialCell(Bag item, long worth) => new(item, null, 0, isCloneItem: false) { upgradeAmount = worth };
}
