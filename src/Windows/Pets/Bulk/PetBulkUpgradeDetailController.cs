using System.Collections;
using Morvik.Pet;
using static DialogBase;
using static GELM.BulkUpgradePlan;
using static ItemSelectInventoryListData;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Feeds several pets with food that they share.</summary>
public sealed class PetBulkUpgradeDetailController : BulkUpgradeDetailController
{
    PetBulkUpgradeDetailData detailData = null!;
    PetCell targetItemCell = null!;

    public override string frameTitle => Text(PetBulkUpgradeUI6);

    protected override BulkUpgradePlan plan => detailData;

    protected override Wordings wordings =>
        new(PetBulkUpgradeUI2, PetBulkUpgradeUI19, PetBulkUpgradeUI15, PetBulkUpgradeUI16, PetBulkUpgradeUI17, PetBulkUpgradeUI18, PetBulkUpgradeUI1);

    /// <param name="petContentData">The player's pets.</param>
    /// <param name="petSelectItemInfoList">Pets to feed. The player may change their order.</param>
    /// <param name="materialSelectItemInfoList">Food. The player may change its order.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static PetBulkUpgradeDetailController Create(
        PetContentDataObject petContentData, List<SelectItemInfo> petSelectItemInfoList,
        List<SelectItemInfo> materialSelectItemInfoList, FrameWindowNavigation navigation)
    {
        var window = Create<PetBulkUpgradeDetailController>(navigation);
        window.detailData = new(petSelectItemInfoList, materialSelectItemInfoList, petContentData);
        return window;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = (EquipBulkUpgradeDetailContentView)info.contentView!;
        targetItemCell = UIUtil.CreateUI<PetCell>(PetCell.Path, page.targetItemCellRoot);
        targetItemCell.Object.Rect.Fill();
        targetItemCell.Button.Navigation.Mode = NavigationMode.None;
        page.costView.Object.Active = false;
        base.OnStartContent(info);
    }

    protected override ItemCellDispData CellOf(Bag target)
    {
        var cell = new ItemCellDispData(target, null, 0, isCloneItem: false);
        PetTradeListController.ShowPet(cell, detailData.PetOf(target));
        return cell;
    }

    protected override long WorthOf(Bag material) => GlobalResources.instance.petFoodItemData.Find(material.itemNo, 0)?.exp ?? 0;

    protected override IEnumerator Describe(Action<string> tell, Bag target) => PetUtil.GetPetStatusFullWording(tell, detailData.PetOf(target));

    protected override void ShowExpected(UpgradeSet set)
    {
        var pet = detailData.PetOf(set.upgradeItem);
        var expected = set.upgradeExpectedExpInfo;
        var cell = new PetCellDispData();
        cell.Initialize(pet with { st_lv = expected.currentLv });
        targetItemCell.SetInfo(cell);
        ShowLevel(expected.currentLv, pet.st_lv, pet.petsElement?.max_lv ?? 0, expected.rate,
            expected.needExp > 0 ? StringTable.GetStringTable(PetBulkUpgradeUI5, $"{expected.restExp:#,0}") : "");
    }

    protected override IEnumerator Confirm(Action<bool> result)
    {
        yield return YesNoDialog.Create(result, Text(PetBulkUpgradeUI6), Text(PetBulkUpgradeUI7), BackgroundType.Tint);
    }

    protected override IEnumerator Feed(UpgradeSet set)
    {
        var pet = detailData.PetOf(set.upgradeItem);
        var expected = set.upgradeExpectedExpInfo;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonApi.PetFeedStart(answer => result = answer, pet.pet_uid,
            [.. set.materialContentsList.Select(part => new MinimumItemInfo(part.item.itemUniqueNo, part.item.itemNo, part.item.itemCount))]);
        if (result != GAMEAPIRESULT_OK)
        {
            failure = Text(PetBulkUpgradeUI9);
            yield break;
        }
        doneLines.Add($"{pet.petsElement?.pet_name} {LevelText.Of(expected.currentLv, pet.petsElement?.max_lv, (int)(expected.rate * 100))}");
        SoundManager.AddWorkSound("Sound/314_MUNCH");
        if (pet.IsTakenBy(PlayerController.inst.playerNo))
            PlayerController.inst.PetCtrl?.Rejoice();
    }

    protected override OkDialog TellResult()
    {
        string[] lines = failure is null ? [.. doneLines]
            : doneLines.Count == 0 ? [failure]
            : [failure, "", Text(PetBulkUpgradeUI8), .. doneLines];
        return OkDialog.Create(null, Text(failure is null ? PetBulkUpgradeUI8 : PetBulkUpgradeUI9), string.Join('\n', lines), BackgroundType.TintButton);
    }
}
