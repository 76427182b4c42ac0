using System.Collections;
using static ServerApiResult;

namespace GELM;

// Reading all letters at once, and taking out what lies in them.
public sealed partial class MailListData
{
    /// <summary>Goes through a list until something cannot be taken out.</summary>
    /// <param name="onReceivedItem">Told what came of each letter in which something lay.</param>
    /// <param name="contents">The list.</param>
    public static IEnumerator BulkReceipt(Action<ServerApiResult, MailInfo, ItemElement?> onReceivedItem, Contents contents)
    {
        var isOnBar = false;
        foreach (var mail in contents.infoList)
        {
            if (!mail.is_already_read)
                yield return CommonApi.MailGainItemStart(_ => { }, mail.group, mail.mail_no, protected_flg: null, already_flg: true);
            if (!mail.isItemUnreceived)
                continue;
            var (result, item) = (GAMEAPIRESULT_FAIL, GlobalResources.instance.itemData.Find(mail.appended_item_no));
            yield return CommonApi.MailGainItemStart(answer => result = answer, mail.group, mail.mail_no);
            onReceivedItem(result, mail, item);
            if (result != GAMEAPIRESULT_OK)
                break;
            GameSystem.inst.questData.UpdateCollectDiff(mail.appended_item_no, mail.appended_item_count);
            isOnBar |= IsForBar(item);
        }
        if (isOnBar)
            yield return RefreshBar();
    }

    /// <summary>What follows when things came into the bag, or left it.</summary>
    public static IEnumerator BagChanged(int itemNo, int difference)
    {
        GameSystem.inst.questData.UpdateCollectDiff(itemNo, difference);
        if (IsForBar(GlobalResources.instance.itemData.Find(itemNo)))
            yield return RefreshBar();
    }

    /// <summary>Whether the bag could not take what lay in a letter.</summary>
    public static bool IsBagFull(ServerApiResult result) => result is GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW
        or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY;

    static bool IsForBar(ItemElement? item) => item is { itemKind: ItemElement.NewItemKind.USE, isShortCut: 1 };

    static IEnumerator? RefreshBar() => ShortCutManager.m_inst?.AllItemShortCutUpdate();
}
