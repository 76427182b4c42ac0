using System.Collections;
using static ItemElement;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>
/// Base class of cases in which equipment from the common case takes effect. A case is unlocked at a certain level, and the NPC who manages
/// it then explains it once.
/// </summary>
public abstract class EquipmentCaseController : StatusCaseController
{
    /// <param name="Name">Name of the case.</param>
    /// <param name="TooLow">Text for players below the level that unlocks the case.</param>
    /// <param name="WelcomeTitle">Title of the explanation that is shown once.</param>
    /// <param name="Welcome">The explanation.</param>
    /// <param name="RefusalTitle">Title of the reason why an item cannot be put in.</param>
    /// <param name="Full">Text for a full case.</param>
    protected sealed record Words(StringTable.TableData Name, StringTable.TableData TooLow, StringTable.TableData WelcomeTitle, StringTable.TableData Welcome,
        StringTable.TableData RefusalTitle, StringTable.TableData Full);

    /// <summary>Items that take effect in this case but lie in the bag instead of the common case.</summary>
    readonly HashSet<long> inBag = [];
    int npcNo;

    public override string frameTitle => StringTable.GetStringTable(words.Name);

    protected abstract Words words { get; }
    protected abstract (bool isReached, int level) release { get; }

    /// <summary>ID of the text with which the NPC explains this case.</summary>
    protected abstract byte talk { get; }

    /// <summary>Key of the setting that says whether the player has read the explanation.</summary>
    protected abstract string openMessageKey { get; }

    /// <summary>
    /// Whether players are warned that an item cannot return to the common case when they take it out, instead of when they put it in.
    /// </summary>
    protected virtual bool isAskedAtTheEnd => false;

    protected static (string name, List<NewItemKind> kinds)[] equipmentKinds =>
    [
        (StringTable.GetStringTable(ItemBagMenuUI5), [NewItemKind.WEAPON, NewItemKind.ARMOR]), (StringTable.GetStringTable(ItemBagMenuUI7), [NewItemKind.WEAPON]),
        (StringTable.GetStringTable(ItemBagMenuUI8), [NewItemKind.ARMOR]),
    ];

    /// <summary>Fetches the items in the case, and its capacity.</summary>
    protected abstract TaskHandle ListUp(Action<Bag[], int> dst);

    protected static T Create<T>(int npcNo, FrameWindowNavigation? navigation) where T : EquipmentCaseController, new()
    {
        var window = Create<T>(navigation);
        window.npcNo = npcNo;
        return window;
    }

    protected override IEnumerator ReleaseCheck(Action<bool> callback)
    {
        if (!release.isReached)
            yield return OkDialog.Create(null, frameTitle, StringTable.GetStringTable(words.TooLow, release.level));
        else if (npcNo > 0)
            yield return CommonApi.PagedMessageExec(npcNo, talk);
        callback(release.isReached);
    }

    protected override IEnumerator Welcome()
    {
        if (leftList.displayItemUniqueNoCount == 0)
            leftList.noneText?.Value = StringTable.CommonCaseFirst;
        var key = $"{openMessageKey}{CharacterKey.Own}";
        if (Preferences.GetInt(key, -1) != -1)
            yield break;
        Preferences.Set(key, 1);
        if (rightList.frameCount == 0)
            yield return OkDialog.Tell(words.WelcomeTitle, words.Welcome);
    }

    protected override IEnumerator Fetch(Action done)
    {
        var common = new CommonCaseListResponsePacket();
        var isRead = false;
        yield return CommonApi.GetCharaStatusStart(PlayerController.inst.playerStatus.UpdateStatus);
        yield return equipChecker.Initialize();
        yield return CommonApi.CommonCaseInventoryLoad(_ => { });
        yield return CommonApi.ListupCommonCaseStart(list => common = list);
        yield return ListUp((items, capacity) =>
        {
            Fill(currentContent!.right, items, capacity);
            isRead = true;
        });
        if (!isRead || common.result != GAMEAPIRESULT_OK)
            yield break;
        // The common case also lists items that already take effect here, so the left list leaves them out.
        Fill(currentContent!.left, common.dataS.Where(item => !rightList.ContainsItem(item.itemUniqueNo)), maxFrameCount: 0);
        inBag.UnionWith(rightList.GetAllItems().Select(item => item.itemUniqueNo).Except(common.dataS.Select(item => item.itemUniqueNo)));
        done();
    }

    protected override IEnumerator Confirm(Action<bool> result, Bag item, bool isPutIn)
    {
        var isMeant = true;
        if (isPutIn)
            yield return GarageController.AskForValuables(yes => isMeant = yes, item, equipChecker, isToGarage: true);
        if (isMeant && isPutIn != isAskedAtTheEnd && item.itemElement is { isCommonCaseItem: false })
            yield return YesNoDialog.Create(yes => isMeant = yes, frameTitle, StringTable.GetStringTable(CommonCaseUI7));
        result(isMeant);
    }

    protected override (string, string) RefusalOf(ServerApiResult result, bool isPutIn) =>
        (StringTable.GetStringTable(isPutIn ? words.RefusalTitle : CrystalCaseMenuUI10), result switch
        {
            // When an item is taken out, this error means that the common case is full, because the item would return there.
            GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => StringTable.GetStringTable(isPutIn ? words.Full : CommonCaseUI6),
            GAMEAPIRESULT_INVALID_CHARACTER_TO_EQUIP => StringTable.GetStringTable(EquipMainUI22),
            _ => StringTable.SystemUI1,
        });

    /// <summary>
    /// Whether the item is in the bag and must still be moved to the common case after it was taken out. Also removes it from the set of
    /// such items.
    /// </summary>
    protected bool IsInBag(Bag item) => inBag.Remove(item.itemUniqueNo);

    protected void AddFilters(params ItemDispCheck.DetailFilteringElement[] groups)
    {
        foreach (var side in sides)
            AddFilters(side, groups);
    }
}
