using System.Collections;
using static InventoryListResponsePacket;

// While the character is transformed, the shortcut bar contains the skills of its new shape.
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

    // Removes a queued skill of the old shape: the server would refuse it, but its cooldown would start anyway.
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
