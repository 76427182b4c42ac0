using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using SystemExtension.GameNumber;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lets players wear equipment that is made for higher levels than theirs.</summary>
public static class LevelRelease
{
    static ConstData Constants => GlobalResources.instance.constData;

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var menu in (BagCommandMenu[])[BagCommandMenu.V1, BagCommandMenu.V2])
            menu.Add(BagCommandMenu.Kind.LevelLimit, ItemBagMenuUI33, Release, (_, item) => EquipUpgradeUtil.IsPossibleLvUnLimit(item));
    }

    /// <summary>
    /// Asks whether the player wants to pay the stones, and sends the request. The callback receives true if it worked; it is not called if
    /// the player declines or has too few stones.
    /// </summary>
    public static IEnumerator Ask(Action<bool> result, Bag target, ItemElement stone, int cost, int owned, int locked = 0)
    {
        if (owned < cost)
        {
            yield return Tell(StringTable.GetStringTable(EquipChangeUI22, stone.fullName, NeedText.Mark(cost.ItemCountText(), isEnough: false), owned.ItemCountText())
                + StoneCount.LockedText(locked));
            yield break;
        }
        var question = StringTable.GetStringTable(EquipChangeUI23, stone.fullName, cost, owned);
        // Only one character at a time can wear the item below its level, so the question names the character who loses this right.
        if (CommonUtil.ReleasedCharacterNameFromNo(target.rift_release_character_no) is { Length: > 0 } other)
            question += $"\n\n{StringTable.GetStringTable(EquipChangeUI24, other)}";
        var isMeant = false;
        yield return YesNoDialog.Create(yes => isMeant = yes, question, BackgroundType.Tint);
        if (!isMeant)
            yield break;
        var code = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.ReleaseEquipingLevelStart(answer => code = answer, target.itemUniqueNo, stone.itemNo));
        yield return Tell(StringTable.GetStringTable(code switch
        {
            GAMEAPIRESULT_OK => EquipChangeUI8,
            GAMEAPIRESULT_INVAILD_PARAMETER => EquipChangeUI9,
            GAMEAPIRESULT_INVAILD_STATE => ItemCheckUI13,
            _ => BlackListReportUI9,
        }));
        result(code == GAMEAPIRESULT_OK);
    }

    /// <summary>
    /// Lets the player's character wear an item below its level, for stones out of the given items. The callback receives true if it
    /// worked; it is not called if the player declines or has too few stones.
    /// </summary>
    public static IEnumerator Release(Action<bool> result, IReadOnlyList<Bag> items, Bag target, FrameWindowNavigation navigation)
    {
        if (!Constants.enableFunctionalItemsAggregate)
        {
            var stones = EquipUpgradeUtil.CanRiftStoneUseList(items, target);
            if (stones.Count == 0)
                yield return OkDialog.Tell(ItemDetailUI46, ItemBagMenuUI27);
            else
                yield return Closed(ReleaseEquipingLeveController.Create(result, stones, target, navigation));
        }
        else if (Constants.lvLimitUnlockItemElement is { } stone)
        {
            var (owned, locked) = (0, 0);
            yield return StoneCount.Fetch((free, rest) => (owned, locked) = (free, rest), stone.itemNo);
            yield return Ask(result, target, stone, Constants.releaseItemLvRiftStoneItemCostRate * target.itemElement!.itemLv, owned, locked);
        }
    }

    static IEnumerator Release(ItemBagController window, Bag target)
    {
        var isReleased = false;
        yield return Release(changed => isReleased = changed, window.items, target, window.frameWindowNavigation);
        if (isReleased && window.Exists())
            yield return window.Init();
    }

    static Until Closed(FrameWindowController window) => new(() => !window.Exists());

    static OkDialog Tell(string text) => OkDialog.Create(null, "", text, BackgroundType.TintButton);
}
