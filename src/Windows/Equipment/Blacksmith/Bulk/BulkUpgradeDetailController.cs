using System.Collections;
using static GELM.BulkUpgradePlan;
using Bag = InventoryListResponsePacket.Bag;
using ItemType = GELM.EquipBulkUpgradeItemType;

namespace GELM;

/// <summary>Shows what each of several things gets out of one heap, lets the player change whose turn comes first, and feeds them all.</summary>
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

    /// <param name="Targets">What shall grow.</param>
    /// <param name="Materials">What with.</param>
    /// <param name="Up">Lets one come sooner.</param>
    /// <param name="Down">Lets it come later.</param>
    /// <param name="Given">What one gets.</param>
    /// <param name="Nothing">Said when it gets nothing.</param>
    /// <param name="Submit">Begins.</param>
    protected readonly record struct Wordings(StringTable.TableData Targets, StringTable.TableData Materials, StringTable.TableData Up, StringTable.TableData Down,
        StringTable.TableData Given, StringTable.TableData Nothing, StringTable.TableData Submit);

    /// <summary>How a row shows one of the things that shall grow.</summary>
    protected abstract ItemCellDispData CellOf(Bag target);

    /// <summary>What one piece of a material gives in general.</summary>
    protected abstract long WorthOf(Bag material);

    /// <summary>Tells about the chosen thing.</summary>
    protected abstract IEnumerator Describe(Action<string> tell, Bag target);

    /// <summary>Shows a thing as it will be.</summary>
    protected abstract void ShowExpected(UpgradeSet set);

    /// <summary>Asks whether all this is meant.</summary>
    protected abstract IEnumerator Confirm(Action<bool> result);

    /// <summary>Feeds one, and notes what came of it.</summary>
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

    /// <summary>Shows what it costs. If nobody gets anything of it, it cannot begin.</summary>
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
