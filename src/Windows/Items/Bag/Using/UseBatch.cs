using System.Collections;
using static InventoryUseResponsePacket;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Uses several pieces of one stack at the same time.</summary>
sealed class UseBatch
{
    public int used { get; private set; }

    /// <summary>The last refusal; null if all pieces were used.</summary>
    public InventoryUseResponsePacket? failure { get; private set; }

    /// <param name="element">Kind of the item.</param>
    /// <param name="stack">The stack in the bag.</param>
    /// <param name="count">Number of requests that are sent at once.</param>
    /// <param name="bulkCount">Number of boxes that a single request opens, if the server supports that.</param>
    /// <param name="dpRepairItemNos">Items that restore adventure points. They are used by a command instead of the usual request.</param>
    public IEnumerator Run(ItemElement element, Bag stack, int count, int bulkCount, List<int> dpRepairItemNos)
    {
        if (dpRepairItemNos.Contains(element.itemNo))
            yield return NetManager.inst.ExchangePacketParallelWithTrap<CommandPacket>(
                reply => Count(reply.Arguments.TryInt(0) == (int)GAMEAPIRESULT_OK ? Result.OK : Result.NG),
                new CommandRequestPacket("HealAdventurePoint", element.itemNo, 1, true), count, reply => reply.command == "HealAdventurePoint");
        else if (element.itemsubKind == ItemElement.NewItemSubKind.SETS_BOX && GlobalResources.instance.constData.enableSetBoxOpenOptimize)
            yield return NetManager.inst.ExchangePacket<OpenSomeSetBoxsResponsePacket>(Count,
                new OpenSomeSetBoxsPacket(stack.itemUniqueNo, Math.Min(bulkCount, stack.itemCount)));
        else
            yield return NetManager.inst.ExchangePacketParallelWithTrap<InventoryUseResponsePacket>(Count,
                new InventoryUseRequestPacket(stack.itemUniqueNo, force_use: false, optionVal1: 0), count, reply => reply.CheckUseItemUniqueNo(stack.itemUniqueNo));
        if (used > 0 && element.itemsubKind == ItemElement.NewItemSubKind.SETS_BOX)
            GameSystem.inst.tutorialFlowManager.MarkKnown(StringTable.TableData.TutorialMessage3);
    }

    void Count(Result result) => Count(new InventoryUseResponsePacket { inResult = result });

    void Count(InventoryUseResponsePacket reply)
    {
        if (reply.inResult == Result.OK)
            used++;
        else
            failure = reply;
    }

    // Some boxes may have been opened before the bag was full, so they count in spite of the refusal.
    void Count(OpenSomeSetBoxsResponsePacket reply)
    {
        used += reply.openSuccessCount;
        if (reply.result != GAMEAPIRESULT_OK)
            Count(reply.result is GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER or GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW
                or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY or GAMEAPIRESULT_INVENTRY_MAYBE_STACK_OVERFLOW ? Result.NG_INVENTRY_OVER : Result.NG);
    }
}
