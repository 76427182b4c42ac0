using System.Collections;
using GELM.IntegrateEquip;
using static StringTable.TableData;

/// <summary>The window of the bag.</summary>
public partial class ItemBagController : ItemListController
{
    const string SORT_SETTING_KEY = "ItemBagSortSetting";

    EquipListResponsePacket? equipListPacket;

    /// <summary>What was never read says nothing about what the player has seen.</summary>
    bool isRead;

    public enum ContentCategory { ItemBag }

    /// <summary>How many boxes are opened at the same time.</summary>
    public int boxOpenparallelCount { get; } = Constants.boxOpenParallelCount;

    /// <summary>By how much piles in the bag are higher, and how high they are in the garage.</summary>
    public int bagItemBonusStack { get; set; }
    public int garageItemBonusStack { get; set; }

    /// <summary>Whether nothing heals in this field.</summary>
    public bool isRecoveryInvalidField { get; private set; }
    public int mapChangeItemNo { get; private set; }
    public int weightLimit { get; private set; }
    public int frameLimit { get; private set; }
    public List<int> dpRepairItemNos { get; } = [];

    /// <summary>Whether things can be sent to the garage from here.</summary>
    public bool validToGarage { get; set; }

    public override string frameTitle => StringTable.GetStringTable(ItemBagMenuUI47);

    /// <summary>All that is in it.</summary>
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

    // What is worn lies in the bag as well.
    protected override IEnumerator FetchDescription(Action<ItemDescription.ItemDescInfo> callback, InventoryListResponsePacket.Bag item) =>
        ItemDescription.SetDescription_AutoCompare(info => callback(info with { desc = ItemDescription.SetNotice(item, equipChecker.equipSetData) + info.desc }),
            item, equipChecker.EquipList, new() { inBag = [.. items] }, ItemDescription.SpecialFlag.None);

    protected override IEnumerator StartWindow()
    {
        AddCategory((int)ContentCategory.ItemBag, frameTitle, CONTENT_VIEW_PATH, UiWindowNameEnum.ItemBagWindow);
        SelectCategoryById((int)ContentCategory.ItemBag);
        // It is not known yet whether it is empty.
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
        // The game may be closed with an open bag.
        if (!NetManager.inst.Exists())
            return;
        // Auto-play may have drunk something since the last look.
        RefreshBar();
        if (hasNewGear)
            CommonUtilBase.StartCoroutine(EquipData.ShowInField());
        else
            CommonApi.ActionInspectionNotifyStart();
    }

    // Some quests ask for things.
    static void OnCloseWindow() => GameSystem.inst?.questData.UpdateQuestInfoListAsync();
}
