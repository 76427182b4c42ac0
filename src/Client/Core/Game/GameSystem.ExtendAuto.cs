using System.Collections;

// Auto-play may go on beyond its time: the server grants it, and when it ends an item may pay for more.
public sealed partial class GameSystem
{
    const string extendAutoBlockKey = "GameSystem::UpdateExtendAutoState";

    bool _isExtendAuto;

    /// <summary>Finds one of these items on the hidden shortcuts and answers with its unique number. The shortcuts put theirs in.</summary>
    public static Func<IReadOnlySet<int>, long?> FindHiddenShortcutItem = _ =>
    {
        Log.Info("game", "Auto-play ends: there are no shortcuts yet from which an item could extend it.");
        return null;
    };

    /// <summary>Setting it takes effect once the server has answered, if it has to be asked.</summary>
    public bool isExtendAuto
    {
        get => _isExtendAuto;
        set => StartTask(UpdateExtendAutoState(value));
    }

    static HashSet<int> extendItemNos => [.. GlobalResources.instance.constData.autoExtendItemNos];

    IEnumerator UpdateExtendAutoState(bool state)
    {
        yield return new Until(() => !TaskBlockGroup.Global.CheckBlock(extendAutoBlockKey));
        using var block = TaskBlockGroup.Global.Block(extendAutoBlockKey);
        if (_isExtendAuto == state)
            yield break;
        var isExtended = state;
        if (!state && PlayerController.isAutoPlaying && SceneManager.inst.autoPlayConfig.isAutoExntendContinue
            && FindHiddenShortcutItem(extendItemNos) is { } uniqueNo)
            yield return CommonApi.InventoryUseStart(result => isExtended = result == InventoryUseResponsePacket.Result.OK, uniqueNo);
        _isExtendAuto = isExtended;
    }
}
