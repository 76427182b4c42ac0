using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

/// <summary>
/// Items and equipment of the player's own character, for the equipment window. Each list is requested once and then updated here after
/// every change. Callers can force a new request.
/// </summary>
public sealed partial class EquipData : Component
{
    readonly InventoryDataController commonCase = new(InventoryType.COMMON_CASE);
    Bag[]? _inventoryInfos;
    ChrStatResponsePacket? charStatusResponse;
    CharacterBuffAffectInfoResponsePacket? buffAffectInfoResponse;

    public ConsumableEquipChecker? equipChecker { get; set; }
    public EquipListResponsePacket? equipListResponse { get; set; }

    /// <summary>
    /// Items that can be equipped or put into an equipment case, from the bag and the common case (the storage for items of the rune,
    /// element and protection cases).
    /// </summary>
    public List<Bag>? inventoryInfoList { get; set; }

    /// <summary>Costumes in the wardrobe. They are marked as dummies until they are moved to the bag.</summary>
    public List<Bag>? avatarInventoryInfoList { get; set; }

    /// <summary>Unique ID of the item in each equipment slot; 0 if the slot is empty.</summary>
    public Dictionary<EquipPart, long>? currentEquipSet { get; set; }

    public static EquipData Create(SceneObject? owner = null) => (owner ?? new SceneObject("EquipData")).Add<EquipData>();

    public IEnumerator EquipListResponse(Action<EquipListResponsePacket>? callback = null, bool isForce = false) =>
        Load(() => equipListResponse, () => CommonApi.GetEquipInfoListStart(reply => equipListResponse = reply), callback, isForce);

    /// <summary>Calls back with the whole contents of the bag.</summary>
    public IEnumerator InventoryInfos(Action<Bag[]>? callback = null, bool isForce = false) =>
        Load(() => _inventoryInfos, () => CommonApi.GetInventoryItemListStart(reply => _inventoryInfos = reply.inBag), callback, isForce);

    public IEnumerator InventoryInfoList(Action<List<Bag>>? callback = null, bool isForce = false)
    {
        return Load(() => _inventoryInfos is null ? null : inventoryInfoList, Read, callback, isForce);

        IEnumerator Read()
        {
            yield return EquipChecker(isForce: isForce);
            yield return commonCase.Load(InventoryType.COMMON_CASE);
            yield return ReadLent();
            yield return InventoryInfos(items => inventoryInfoList =
            [
                .. items.Concat(InCommonCase).Concat(lent).Where(item => item.itemElement is { } kind && CanServe(kind)),
            ], isForce);
        }
    }

    /// <summary>Calls back with an object that tells which items are in use. Each call updates it.</summary>
    public IEnumerator EquipChecker(Action<ConsumableEquipChecker>? callback = null, bool isForce = false)
    {
        equipChecker ??= new();
        yield return EquipListResponse(isForce: isForce);
        yield return EquipSetLoad(isForce: isForce);
        var sets = new EquipSetManager.EquipSet[equipSetLoadResponses.Length];
        for (var i = 0; i < sets.Length; i++)
        {
            sets[i] = new();
            if (equipSetLoadResponses[i] is { } content)
                sets[i].Set(i + 1, content);
        }
        yield return equipChecker.Initialize(equipListResponse, sets);
        callback?.Invoke(equipChecker);
    }

    /// <summary>Calls back with the costumes in the wardrobe. The list of items in use must have been loaded before.</summary>
    public IEnumerator AvatarInventoryInfoList(Action<List<Bag>>? callback = null, bool isForce = false) =>
        Load(() => avatarInventoryInfoList, () => NetManager.inst.ExchangePacket<AvatarGarage.AvatarGarageGetInfoResponsePacket>(reply => avatarInventoryInfoList =
        [
            .. (reply.garageItems ?? []).Where(item => item.itemElement is { isEquipItem: true } || equipChecker?.IsUsedAny(item.itemUniqueNo) == true)
                .Select(item => item with { isDummy = true }),
        ], new AvatarGarage.AvatarGarageGetInfoRequestPacket()), callback, isForce);

    public IEnumerator CurrentEquipSet(Action<Dictionary<EquipPart, long>>? callback = null, bool isForce = false)
    {
        return Load(() => currentEquipSet, Read, callback, isForce);

        IEnumerator Read()
        {
            yield return EquipListResponse(isForce: isForce);
            yield return InventoryInfoList(isForce: isForce);
            yield return PetBoxInfoList(isForce: isForce);
            if (equipListResponse is not null)
                currentEquipSet = META.ConvertEquipInfo(equipListResponse, inventoryInfoList ?? []);
        }
    }

    public IEnumerator CharStatus(Action<ChrStatResponsePacket>? callback = null, bool isForce = false) =>
        Load(() => charStatusResponse, () => Morvik.ServerAPI.CharacterStatus(reply =>
        {
            charStatusResponse = reply;
            PlayerController.inst.playerStatus.UpdateStatus(reply);
        }), callback, isForce);

    public IEnumerator BuffAffectInfo(Action<CharacterBuffAffectInfoResponsePacket>? callback = null, bool isForce = false) =>
        Load(() => buffAffectInfoResponse, () => CommonApi.GetBuffAffectInfoStart(reply => buffAffectInfoResponse = reply), callback, isForce);

    protected override void OnCreate()
    {
        base.OnCreate();
        NetManager.inst.packetRecieveEvent += NoteFind;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (NetManager.inst.Exists())
            NetManager.inst.packetRecieveEvent -= NoteFind;
        commonCase.Dispose();
    }

    List<Bag> InCommonCase => commonCase.ItemList(InventoryType.COMMON_CASE)!;

    // Marks the loaded items as outdated when a new one arrives in the bag. This can happen while a window is open, because auto-play and
    // party members continue to fight.
    void NoteFind(int type, ResponsePacket packet)
    {
        if (packet is MobdropResponsePacket drop && GlobalResources.instance.itemData.Find(drop.item_no) is { } kind && CanServe(kind))
            _inventoryInfos = null;
    }

    static bool CanServe(ItemElement kind) => kind.isEquipItem || kind.isSulOrbCase;

    /// <summary>
    /// Requests data if it is not loaded yet, and calls back with it. There is no callback if the server has never responded.
    /// </summary>
    static IEnumerator Load<T>(Func<T?> known, Func<object> read, Action<T>? callback, bool isForce) where T : class
    {
        if (isForce || known() is null)
            yield return read();
        if (known() is { } value)
            callback?.Invoke(value);
    }
}
