using System.Collections;
using static StringTable.TableData;

/// <summary>Makes the player's own character mount and dismount. Each of them takes some time.</summary>
public static class MountExec
{
    public const string MountPositionName = "RideJoint";

    /// <summary>ID of the gesture with which a rider sits on the mount.</summary>
    public const int MountPlayerEmotionID = 2004;

    public const string CastEffectID = "MOUNT_CAST_RESERVE", MoveDustEffectID = "MOUNT_MOVE_DUST", MoveWindEffectID = "MOUNT_MOVE_WIND";

    const int KeySlot = 7;
    const float CastEffectTime = 10;

    // Delays of mounting and dismounting, and pause between two rides, in seconds.
    public static float mountDelay => GameConstants.Keep(static constants => constants.mountDelay);
    public static float unmountDelay => GameConstants.Keep(static constants => constants.unmountDelay);
    public static float mountCoolTime => GameConstants.Keep(static constants => constants.mountCoolTime);

    /// <summary>Asks the player to dismount first, and names the button for it if it is on the shortcut bar.</summary>
    public static string getOffFirst => StringTable.GetStringTable(MountUI1)
        + (ShortCutManager.m_inst?.currentShortcuts?.Find(data => data is { kind: ShortcutKind.Mount }) is [var (page, slot), ..]
            ? TutorialUtil.ForDevice(string.Format(StringTable.MountLiesOnPage, page + 1, slot + 1)) : "");

    static PlayerController player => PlayerController.inst;

    /// <summary>Starts a ride. The callback receives whether the character is riding now.</summary>
    public static TaskHandle MountStart(Action<bool>? dest) => CoroutineManager.Shared.StartTask(MountStartTask(dest));
    public static TaskHandle MountEnd(Action<bool>? dest, MountElement? mount) => CoroutineManager.Shared.StartTask(MountEndTask(dest));

    /// <summary>Finds the equipped item that summons a mount. The callback receives the item, or null if there is none.</summary>
    public static IEnumerator GetMountJewelInfo(Action<ItemElement?> dest)
    {
        EquipListResponsePacket? worn = null;
        InventoryListResponsePacket.Bag[] bag = [];
        yield return CommonApi.GetEquipInfoListStart(reply => worn = reply);
        var key = worn?.inEquipItemList is { Length: > KeySlot } items ? items[KeySlot] : 0;
        if (key <= 0)
        {
            dest(null);
            yield break;
        }
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
        var item = Array.Find(bag, item => item.itemUniqueNo == key).itemElement;
        dest(item is { isMountKeyItem: true } ? item : null);
    }

    static IEnumerator MountStartTask(Action<bool>? dest)
    {
        if (player.isTransformed || SceneManager.inst.currentField is not { mount_available: true })
        {
            // Leaves the view bright, because the button is easily pressed in a fight.
            yield return OkDialog.Create(null, "", StringTable.GetStringTable(player.isTransformed ? TransformUI1 : MountUI2), DialogBase.BackgroundType.InvisibleButton);
            dest?.Invoke(false);
            yield break;
        }
        var cast = EffectManager.instance.GetEffectObject(
            GlobalResources.instance.effectData.Find(CastEffectID), default, Quaternion.Identity, CastEffectTime, 0, 1, player.Object);
        var readyTime = Clock.Now + mountDelay;
        ItemElement? key = null;
        yield return GetMountJewelInfo(found => key = found);
        if (key is null)
        {
            EffectManager.instance.RemoveEffect(cast);
            yield return OkDialog.Tell(MountUI6);
            dest?.Invoke(false);
            yield break;
        }
        yield return new Until(() => Clock.Now > readyTime);
        MountStartResponsePacket? reply = null;
        // Sends no request while the character is entering a map, because the server would not respond.
        if (!player.isTransformed && NetManager.inst is { isLogin: true, isLoginWorking: false })
            yield return NetManager.inst.ExchangePacketWithTrap<MountStartResponsePacket>(answer => reply = answer,
                new MountStartRequestPacket(key.generalValue2), answer => answer.characterNo == player.playerNo);
        EffectManager.instance.RemoveEffect(cast);
        if (reply is { result: ServerApiResult.GAMEAPIRESULT_OK })
        {
            player.StartMount(reply.mountId != 0 ? reply.mountId : key.generalValue2);
            dest?.Invoke(true);
            yield break;
        }
        if (reply is not null)
            yield return OkDialog.Tell(MountUI3);
        dest?.Invoke(false);
    }

    static IEnumerator MountEndTask(Action<bool>? dest)
    {
        yield return new Seconds(unmountDelay);
        if (player.isMounted)
            NetManager.inst.SendPacket(new MountEndRequestPacket());
        player.EndMount();
        dest?.Invoke(true);
    }
}
