using System.Collections;
using static ItemElement;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>A case that lets equipment of the common case count. It opens at a level, and its keeper says a word about it.</summary>
public abstract class EquipmentCaseController : StatusCaseController
{
    /// <param name="Name">The case.</param>
    /// <param name="TooLow">At which level it opens.</param>
    /// <param name="WelcomeTitle">The title of what is said about it once.</param>
    /// <param name="Welcome">That.</param>
    /// <param name="RefusalTitle">The title of why something does not go in.</param>
    /// <param name="Full">There is no room.</param>
    protected sealed record Words(StringTable.TableData Name, StringTable.TableData TooLow, StringTable.TableData WelcomeTitle, StringTable.TableData Welcome,
        StringTable.TableData RefusalTitle, StringTable.TableData Full);

    /// <summary>The things that lie in the bag though they count.</summary>
    readonly HashSet<long> inBag = [];
    int npcNo;

    public override string frameTitle => StringTable.GetStringTable(words.Name);

    protected abstract Words words { get; }
    protected abstract (bool isReached, int level) release { get; }

    /// <summary>Which of the keeper's texts is about this case.</summary>
    protected abstract byte talk { get; }

    /// <summary>Under which name it is noted that the player knows the case.</summary>
    protected abstract string openMessageKey { get; }

    /// <summary>Whether the question whether a thing would come back comes when it is taken out.</summary>
    protected virtual bool isAskedAtTheEnd => false;

    protected static (string name, List<NewItemKind> kinds)[] equipmentKinds =>
    [
        (StringTable.GetStringTable(ItemBagMenuUI5), [NewItemKind.WEAPON, NewItemKind.ARMOR]), (StringTable.GetStringTable(ItemBagMenuUI7), [NewItemKind.WEAPON]),
        (StringTable.GetStringTable(ItemBagMenuUI8), [NewItemKind.ARMOR]),
    ];

    /// <summary>Asks what lies in the case, and how much room it has.</summary>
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
        // The common case also lists what counts.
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
            // What comes out of it goes into the common case.
            GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW => StringTable.GetStringTable(isPutIn ? words.Full : CommonCaseUI6),
            GAMEAPIRESULT_INVALID_CHARACTER_TO_EQUIP => StringTable.GetStringTable(EquipMainUI22),
            _ => StringTable.SystemUI1,
        });

    /// <summary>Whether a thing that is taken out still has to be carried into the common case.</summary>
    protected bool IsInBag(Bag item) => inBag.Remove(item.itemUniqueNo);

    protected void AddFilters(params ItemDispCheck.DetailFilteringElement[] groups)
    {
        foreach (var side in sides)
            AddFilters(side, groups);
    }
}
