using System.Collections;

// Auto-play may go on beyond its time: the server grants it, and when it ends an item may pay for more.
public sealed partial class GameSystem
{
    const string ExtendAutoBlockKey = "GameSystem::UpdateExtendAutoState";

    bool _isExtendAuto;

    /// <summary>Setting it takes effect once the server has answered, if it has to be asked.</summary>
    public bool isExtendAuto
    {
        get => _isExtendAuto;
        set => StartTask(UpdateExtendAutoState(value));
    }

    static HashSet<int> extendItemNos => [.. GlobalResources.instance.constData.autoExtendItemNos];

    IEnumerator UpdateExtendAutoState(bool state)
    {
        yield return new Until(() => !TaskBlockGroup.Global.CheckBlock(ExtendAutoBlockKey));
        using var block = TaskBlockGroup.Global.Block(ExtendAutoBlockKey);
        if (_isExtendAuto == state)
            yield break;
        var isExtended = state;
        if (!state && PlayerController.isAutoPlaying && SceneManager.inst.autoPlayConfig.isAutoExntendContinue
            && ShortCutManager.m_inst?.FindHiddenItem(extendItemNos) is { } ticket)
            yield return CommonApi.InventoryUseStart(result => isExtended = result == InventoryUseResponsePacket.Result.OK, ticket.uid);
        _isExtendAuto = isExtended;
    }
}
