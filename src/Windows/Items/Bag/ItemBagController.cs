using System.Collections;
using GELM.IntegrateEquip;
using static StringTable.TableData;

/// <summary>The window of the bag.</summary>
public partial class ItemBagController : ItemListController
{
    const string SORT_SETTING_KEY = "ItemBagSortSetting";

    EquipListResponsePacket? equipListPacket;

    /// <summary>Whether the bag was fetched at all. If not, no items count as seen when it closes.</summary>
    bool isRead;

    public enum ContentCategory { ItemBag }

    /// <summary>Number of boxes that are opened at the same time.</summary>
    public int boxOpenparallelCount { get; } = Constants.boxOpenParallelCount;

    /// <summary>Number of pieces by which stacks in the bag can be larger than usual, and maximum size of a stack in the storage.</summary>
    public int bagItemBonusStack { get; set; }
    public int garageItemBonusStack { get; set; }

    /// <summary>Whether healing items are forbidden on this map.</summary>
    public bool isRecoveryInvalidField { get; private set; }
    public int mapChangeItemNo { get; private set; }
    public int weightLimit { get; private set; }
    public int frameLimit { get; private set; }
    public List<int> dpRepairItemNos { get; } = [];

    /// <summary>Whether items can be moved to the storage from here.</summary>
    public bool validToGarage { get; set; }

    public override string frameTitle => StringTable.GetStringTable(ItemBagMenuUI47);

    /// <summary>Items in the bag, each as an entry of its own.</summary>
    public List<InventoryListResponsePacket.Bag> items => itemList.GetAllItems();

    protected override bool isPseudo => true;

    static ConstData Constants => GlobalResources.instance.constData;
    static PlayerStatus Status => PlayerController.inst.playerStatus;

    public static ItemBagController Create(FrameWindowNavigation? navigation) => Create<ItemBagController>(navigation);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (Preferences.GetInt(SORT_SETTING_KEY, 0) == (int)SortFilterUtil.SortKind.ALPHABET_ASC)
            sortKind = SortFilterUtil.SortKind.ALPHABET_ASC;
        validToGarage = CommonApi.isLastAuthGm || PayingCourseInfo.IsCouseType_All_(AccountInfo.inst.user_course_types);
        mapChangeItemNo = Constants.mainTowerTransportItemNo;
        weightLimit = Constants.bagWeightBase + Constants.bagWeightExtendMax;
        frameLimit = Constants.bagLimitBase + Constants.bagLimitExtendMax;
        isRecoveryInvalidField = GlobalResources.instance.recoveryInvalidFieldData.Find(NetManager.inst.channelFieldNo) is not null;
        bagItemBonusStack = Status.bagStackBonus;
        garageItemBonusStack = Status.garageStack;
        dpRepairItemNos.AddRange(Constants.dpRepairItemNos);
    }

    // Compares the item with the worn ones. These are in the bag as well, so nothing else has to be fetched for the comparison.
    protected override IEnumerator FetchDescription(Action<ItemDescription.ItemDescInfo> callback, InventoryListResponsePacket.Bag item) =>
        ItemDescription.SetDescription_AutoCompare(info => callback(info with { desc = ItemDescription.SetNotice(item, equipChecker.equipSetData) + info.desc }),
            item, equipChecker.EquipList, new() { inBag = [.. items] }, ItemDescription.SpecialFlag.None);

    protected override IEnumerator StartWindow()
    {
        AddCategory((int)ContentCategory.ItemBag, frameTitle, CONTENT_VIEW_PATH, UiWindowNameEnum.ItemBagWindow);
        SelectCategoryById((int)ContentCategory.ItemBag);
        // Hides the text for an empty bag until the bag has been fetched.
        currentContent?.itemList.noneText?.Object.Active = false;
        RecallWhatWasSeen();
        yield return Init();
        onCloseWindowEvent.Add(OnCloseWindow);
        frameWindowNavigation.PushFrameWindow(this, false);
        StartTask(CountMeanwhile());
        Guide();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Preferences.Set(SORT_SETTING_KEY, (int)sortKind);
        lesson?.SetStep(TutorialTaskAbstract.BaseStep.EndTutorial);
        TaskBlockGroup.Global.UnBlock(CommonUtilBase.skillShortCutUpdateBlockKey);
        if (isRead)
            RememberWhatWasSeen();
        if (ItemBagUIManager.m_inst.Exists())
            ItemBagUIManager.m_inst.AllDelete();
        // Stops if the game itself is being closed, because there is nothing left to update.
        if (!NetManager.inst.Exists())
            return;
        // Updates the skill bar, because auto-play may have used items from it while the bag was open.
        RefreshBar();
        if (hasNewGear)
            CommonUtilBase.StartCoroutine(EquipData.ShowInField());
        else
            CommonApi.ActionInspectionNotifyStart();
    }

    // Updates quests that ask for items.
    static void OnCloseWindow() => GameSystem.inst?.questData.UpdateQuestInfoListAsync();
}
