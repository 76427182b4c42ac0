using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using ShopBoxItem = GELM.ShopBoxData.ShopBoxItem;

namespace GELM;

// All parcels, one after the other.
public sealed partial class ShopBoxController
{
    IEnumerator BulkReceiptTask()
    {
        var isStop = false;
        tutorialTask?.SetUnFocus();
        var progress = OkDialog.Create(_ => isStop = tutorialTask is null, GetStringTable(NoticeMailUI38), GetStringTable(NoticeMailUI39));
        progress.button.Interactable = tutorialTask is null;
        List<ShopBoxItem> entries = [];
        Bag[] bag = [];
        yield return data.GetShopBoxItems(found => entries = [.. found], isForceUpdate: false);
        yield return data.GetBagItems(found => bag = found, isForceUpdate: true);
        var (taken, left) = (new List<string>(), new List<(TableData reason, string name)>());
        foreach (var entry in entries)
        {
            var (item, count, result) = (entry.itemElement, MostOf(entry, bag), GAMEAPIRESULT_FAIL);
            yield return ShopBoxData.MailGainItemTask(answer => result = answer, entry.mailID, count);
            if (result == GAMEAPIRESULT_OK)
            {
                TakeAway(entry, count);
                if (IsForBag(item))
                    GameSystem.inst.questData.UpdateCollectDiff(item.itemNo, count);
                taken.Add(Line(item, count));
                InformTextWindow.ShowText(taken[^1], isDuplicationCheck: false);
            }
            else
                left.Add((Refusal(result, item), item.fullName));
            if (isStop)
                break;
        }
        if (progress.Exists())
            progress.Close();
        yield return ShortCutManager.m_inst?.AllItemShortCutUpdate();
        if (taken.Count > 0)
            yield return TutorialTaskAbstract.SetFocus(tutorialTask, OkDialog.Create(null, GetStringTable(NoticeMailUI37), string.Join('\n', taken)), null);
        if (left.Count > 0)
            yield return TutorialTaskAbstract.SetFocus(tutorialTask, OkDialogWithList.Create(null, GetStringTable(NoticeMailUI12), "", string.Join("\n\n",
                left.GroupBy(row => row.reason, row => row.name).Select(names => $"{GetStringTable(names.Key)}\n{string.Join('\n', names)}"))), null);
        // The server lists so many at a time.
        if (itemList.GetAllItems().Count == 0)
            yield return FillTask();
        SetToCloseTutorial();
    }

    // A pile in the bag is filled up; what is left waits. Beside a full one there may be room for another.
    static int MostOf(ShopBoxItem entry, Bag[] bag)
    {
        if (entry.itemElement.maxStack < 2)
            return entry.itemCount;
        var most = entry.itemElement.maxStack + PayingCourseInfo.GetBagItemStackAddValue(AccountInfo.inst.user_course_types)
            + PlayerController.inst.playerStatus.appendBagStackSize;
        var room = most - Array.Find(bag, pile => pile.itemNo == entry.itemElement.itemNo).itemCount;
        return room > 0 ? Math.Min(entry.itemCount, room) : entry.itemCount;
    }
}
