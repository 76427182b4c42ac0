using System.Collections;
using static InventoryListResponsePacket;

// A transformed character has a bar with the skills of its new shape.
public partial class PlayerController
{
    protected override IEnumerator StartSummonerTransformTask(SummonerTransformElement row)
    {
        if (isMounted)
            NetManager.inst.SendPacket(new MountEndRequestPacket());
        ForgetNotedSkill();
        var bar = StartTask(LoadFixedShortcutInternal(row.fixedShortcutId));
        yield return base.StartSummonerTransformTask(row);
        yield return bar;
        if (!isTransformed)
            TakeOwnBar();
        UIManager.inst.mainUI?.CheckMenuButtonEnable();
    }

    protected override IEnumerator EndSummonerTransformTask()
    {
        yield return base.EndSummonerTransformTask();
        TakeOwnBar();
        UIManager.inst.mainUI?.CheckMenuButtonEnable();
    }

    // The server accepts only skills of the new shape. A noted skill of the old one would be refused and still need its cooldown.
    void ForgetNotedSkill()
    {
        reservedContinuous = false;
        reservedChain = null;
        _early = null;
    }

    IEnumerator LoadFixedShortcutInternal(int fixedShortcutId)
    {
        var rows = GlobalResources.instance.fixedShortcutData.Find(fixedShortcutId);
        if (rows.Length == 0 || ShortCutManager.m_inst is not { } bar)
            yield break;
        UIManager.inst.AllUIDelete();
        yield return null;
        UIManager.MainUIVisible = true;
        Bag[] bag = [];
        if (Array.Exists(rows, slot => slot.kind == ShortcutKind.Item))
            yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
        bar.StartTransformMode(bag, rows);
    }

    static void TakeOwnBar()
    {
        if (ShortCutManager.m_inst is { Mode: ShortcutMode.Transform } bar)
            bar.EndTransformMode();
    }
}
