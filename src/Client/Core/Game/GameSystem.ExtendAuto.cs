using System.Collections;

// Extra time for auto-play, which the server grants. When the time runs out, an item can be used automatically to extend it.
public sealed partial class GameSystem
{
    const string ExtendAutoBlockKey = "GameSystem::UpdateExtendAutoState";

    bool _isExtendAuto;

    /// <summary>
    /// Whether extra time for auto-play is running. Setting this to false may use an item to extend the time; the value then changes only
    /// after the server's response.
    /// </summary>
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
