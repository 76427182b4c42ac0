/*
 * Moves the costumes that are free to go from bag and storage into the wardrobe. After the player
 * agrees, FindFree collects their ids and places, and PutAway sends them one at a time. The moved
 * list and the last result are shared between PutAway and its caller, which builds the closing
 * message from them. The menu is hidden meanwhile.
 */
using System.Collections;
using Equip;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Everything that hangs about goes into the wardrobe at once.
public partial class AvatarWarehouseMenuWindowController
{
    public IEnumerator OnSelectTransferFromInventoryInternal()
    {
        UIUtil.Visible(_menuWindow, false);
        try
        {
            var isMeant = false;
            yield return YesNoDialog.Create(isYes => isMeant = isYes, StringTable.GetStringTable(AvatarWarehouseUI88));
            if (!isMeant)
                yield break;
            var costumes = new List<(InventoryType place, long uid)>();
            // Fills the list that is passed in, as an iterator cannot return one.
            yield return CommonUtilBase.WhileConnecting(FindFree(costumes));
            if (costumes.Count == 0)
            {
                yield return Tell(StringTable.GetStringTable(AvatarWarehouseUI91));
                yield break;
            }
            // The last result reported wins. A stop after a successful move leaves OK, so the
            // player gets the counts for each place.
            var (moved, result) = (new List<InventoryType>(), GAMEAPIRESULT_OK);
            yield return PutAway(costumes, moved, answer => result = answer);
            yield return Tell(result switch
            {
                // Whoever stops hears what has gone, not what might have.
                GAMEAPIRESULT_OK => StringTable.GetStringTable(AvatarWarehouseUI90, moved.Count(place => place == InventoryType.BAG),
                    moved.Count(place => place == InventoryType.GARAGE)),
                GAMEAPIRESULT_TOO_MANY_MONEY or GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER
                    or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY => StringTable.GetStringTable(AvatarWarehouseUI92),
                _ => StringTable.GetStringTable(Common_ServerError),
            });
        }
        finally
        {
            // Reached on each early exit as well, so the menu comes back. It may have been
            // destroyed in the meantime, hence the check.
            if (_menuWindow.Exists())
                UIUtil.Visible(_menuWindow, true);
        }
    }

    static IEnumerator FindFree(List<(InventoryType place, long uid)> costumes)
    {
        var checker = new ConsumableEquipChecker();
        // Must come before the lists, because Add asks the checker which costumes are in use.
        yield return checker.Initialize();
        yield return CommonApi.GetInventoryItemListStart(reply => Add(InventoryType.BAG, reply.inBag));
        yield return CommonApi.ListupGarageStart((items, _) => Add(InventoryType.GARAGE, items));

        void Add(InventoryType place, Bag[] items) => costumes.AddRange(items
            .Where(item => item.itemElement is { isAvatar: true } && !checker.IsUsedAvatar(item.itemUniqueNo)
                && item.CanDeposit(PlayerController.inst.playerNo, checkIn: true))
            .Select(item => (place, item.itemUniqueNo)));
    }

    /// <summary>One after the other, so that the player can stop it.</summary>
    static IEnumerator PutAway(List<(InventoryType place, long uid)> costumes, List<InventoryType> moved, Action<ServerApiResult> tell)
    {
        var isStopped = false;
        var progress = OkManualDialog.Create(_ => isStopped = true, "", Progress(), StringTable.GetStringTable(Common_Stop_Title), BackgroundType.Tint);
        foreach (var (place, uid) in costumes)
        {
            // Set anew for each costume, so a request without an answer counts as a failure and
            // ends the loop.
            var result = GAMEAPIRESULT_FAIL;
            yield return Morvik.ServerAPI.AvatarGaragePutItem(reply => result = reply.result, new(place, [new() { item_uid = uid, move_count = 1 }]));
            tell(result);
            if (result != GAMEAPIRESULT_OK)
                break;
            moved.Add(place);
            progress.messageStr = Progress();
            // Tested after the answer, so a costume already on its way is still finished and
            // counted.
            if (isStopped)
                break;
        }
        progress.Close();

        // Reads the live count: 5 of 12 moved gives 5/12.
        string Progress() => $"{StringTable.GetStringTable(AvatarWarehouseUI89)}\n{moved.Count}/{costumes.Count}";
    }

    static OkDialog Tell(string message) => OkDialog.Create(null, "", message, BackgroundType.TintButton);
}
