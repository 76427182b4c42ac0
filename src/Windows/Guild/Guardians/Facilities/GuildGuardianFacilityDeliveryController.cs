/*
 * Lets a member choose items for one facility and previews the level that they lead to. Create
 * fixes the facility and the experience that each item number gives; StartWindow then loads the
 * inventory and leaves only items with such an entry. After items move between the lists,
 * UpdateExpText recomputes the preview from listData. The button leads through a confirmation to
 * DeliveryTask, then onUpdate is called and the window closes. The code reads the last entry of
 * possibleFacilityElementList, so that list must not be empty.
 */
using System.Collections;
using static DialogBase;
using static GELM.GuildGuardianFacilityData;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>The window in which a member gives items to a facility. It shows the new level before the player confirms.</summary>
public sealed class GuildGuardianFacilityDeliveryController : MaterialPickController
{
    const float SecondsOfABar = 0.2f;

    readonly ExpBarController expBarController = new();
    Contents contents = null!;
    Dictionary<int, int> facilityExpDic = [];
    GuildGuardianFacilityDeliveryContentView? contentView;

    /// <summary>Called after the player has tried to give items, even if the server has refused them.</summary>
    public Action? onUpdate { get; set; }

    public override string frameTitle => GetStringTable(GuildGuardianUI14);

    protected override string templatePath => GuildGuardianFacilityDeliveryContentView.path;
    protected override Action<ItemCellDispData, Bag> onLoadCell => (cell, item) => cell.upgradeAmount = facilityExpDic.GetValueOrDefault(item.itemNo);

    /// <summary>
    /// Recomputed on each read from the chosen items: 3 items worth 200 and 2 worth 50 give 700.
    /// The cast makes the multiplication run in long, since large stacks could exceed int. The
    /// indexer throws on an unknown item number, so this relies on the filter in StartWindow.
    /// </summary>
    long addExp => listData.selectItemInfoList.Sum(info => (long)facilityExpDic[info.item.itemNo] * info.item.itemCount);

    /// <param name="contents">Facility that can reach another level.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static GuildGuardianFacilityDeliveryController Create(Contents contents, FrameWindowNavigation? navigation)
    {
        var window = Create<GuildGuardianFacilityDeliveryController>(navigation);
        window.contents = contents;
        // ToDictionary throws on a repeated key, so the table may list an item number only once
        // for a facility type.
        window.facilityExpDic = GlobalResources.instance.guildGuardianFacilityExpData.Find(contents.facilityType)
            .ToDictionary(item => item.item_no, item => item.GetExp(contents.facilityType));
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        var items = new GuildGuardianDeliveryData();
        yield return CommonUtilBase.WhileConnecting(items.UpdateTask());
        equipChecker = items.equipChecker;
        // Items that give this facility nothing have to go before listData takes the lists,
        // because addExp expects an entry for every item that can be chosen.
        foreach (var place in items.inventoryItemDic.Values)
            place.RemoveAll(item => !facilityExpDic.ContainsKey(item.itemNo));
        listData.Init(items.inventoryItemDic);
        // Comes last, so that the base window starts with equipChecker and listData already set.
        yield return base.StartWindow();
    }

    protected override void StartContentAfterProcess()
    {
        contentView = (GuildGuardianFacilityDeliveryContentView)currentContent!;
        contentView.submitButton.OnClick.Add(() => StartTask(OnDeliveryButtonTask()));
        UpdateExpText(init: true);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Updates can arrive before StartContentAfterProcess has set the page, so the bar waits
        // for it.
        if (contentView.Exists())
            expBarController.Update(contentView.expBarTransform);
    }

    protected override void MoveListAfterProcess()
    {
        base.MoveListAfterProcess();
        UpdateExpText(init: false);
    }

    protected override IEnumerator MoveToSelectItemListConfirmTask(Action<bool> callBack, Bag item)
    {
        // Refuses a further item once the chosen ones already reach the last level possible now,
        // and then does not call callBack. The item that crosses the limit is still accepted: with
        // a limit of 1,000 and a total of 950, one worth 200 may be added, and only the next is
        // refused.
        if (contents.exp + addExp >= contents.possibleFacilityElementList[^1].exp_long)
            yield return OkDialog.Tell(WarehouseDepositUI18, GuildGuardianUI47);
        else
            yield return base.MoveToSelectItemListConfirmTask(callBack, item);
    }

    // Shows the level that the chosen items lead to, and the progress there.
    void UpdateExpText(bool init)
    {
        var steps = contents.possibleFacilityElementList;
        var totalExp = contents.exp + addExp;
        // Finds the first level that the total does not exceed; a total above all of them stays at
        // the last. With levels at 300 and 600, a total of 400 gives index 1, counted from 300: 33
        // percent, 200 still missing. A total of exactly 300 stays at index 0 with 100 percent.
        var index = steps.FindIndex(step => totalExp <= step.exp_long) is >= 0 and var found ? found : steps.Count - 1;
        var step = steps[index];
        // The first possible level counts from the level already learned, or from 0 if there is
        // none.
        var from = index > 0 ? steps[index - 1].exp_long : contents.learnedFacilityElement?.exp_long ?? 0;
        var page = contentView!;
        page.expectLevelText.Value = $"{Mark(step.name, index > 0)} ({Mark($"{GetPercent(totalExp, from, step.exp_long)}", addExp > 0)}%)";
        page.expText.Value = GetStringTable(GuildGuardianUI46, $"{Math.Max(0, step.exp_long - totalExp):#,0}");
        page.submitButton.Interactable = addExp > 0;
        // Keeps the bar just below full, because a full bar starts again from empty.
        var rate = Math.Min(GetRate(totalExp, from, step.exp_long), 0.9999f);
        if (init)
            expBarController.Initialize(0, rate, page.expBarTransform);
        else
            expBarController.Set(index, rate, SecondsOfABar);

        static string Mark(string text, bool isNew) => isNew ? $"<color=#00ff00>{text}</color>" : text;
    }

    IEnumerator OnDeliveryButtonTask()
    {
        var isMeant = false;
        // A second press while the dialog or the request is running ends here, so the same items
        // are not sent twice.
        if (taskBlockGroup.isBlocking)
            yield break;
        using (taskBlockGroup.Block(nameof(DeliveryTask)))
        {
            yield return YesNoDialog.Create(yes => isMeant = yes, GetStringTable(Common_Confirm_Title), GetStringTable(GuildGuardianUI17), BackgroundType.Tint);
            // Leaving here also releases the block, so the player can change the choice and press
            // the button again.
            if (!isMeant)
                yield break;
            yield return DeliveryTask();
        }
        onUpdate?.Invoke();
        Close();
    }

    IEnumerator DeliveryTask()
    {
        // Starts as a failure, so the dialog reports success only if an answer has said so.
        var result = GAMEAPIRESULT_FAIL;
        var items = listData.selectItemInfoList.ConvertAll(info => info.item);
        // The four arrays run in parallel: the same index in each describes one item, which is why
        // the facility type is repeated for every item.
        yield return CommonUtilBase.WhileConnecting(CommonApi.GuildGuardianFacilityUp(answer => result = answer, [.. items.Select(item => item.itemNo)],
            [.. items.Select(item => item.itemCount)], [.. items.Select(_ => (int)contents.facilityType)], [.. items.Select(item => item.itemUniqueNo)]));
        // The item limit counts as done, too; the message then only gains a second line.
        var isDone = result is GAMEAPIRESULT_OK or GAMEAPIRESULT_GUILD_GUARDIAN_LIMIT_ITEM;
        var isLimited = result == GAMEAPIRESULT_GUILD_GUARDIAN_LIMIT_ITEM;
        yield return OkDialog.Create(null, isDone ? GetStringTable(GuildGuardianUI25) : "",
            !isDone ? GuildGuardianRefusal.GetText(result) : GetStringTable(GuildGuardianUI66) + (isLimited ? $"\n{GetStringTable(GuildGuardianUI55)}" : ""));
    }
}
