using System.Collections;

namespace GELM.Transport;

/// <summary>Data about the player that all pages of a ferry's window share while it is open.</summary>
public sealed class TransportData : Component
{
    public NPCElement? npcElement;

    /// <summary>Unique ID of the item in the bag that opened the window, if an item did.</summary>
    public long triggerItemUid = MainTowerTransportRequest.NoItem;

    public QuestClearListResponse? questClearListResponse { get; private set; }
    public AchieveClearListResponsePacket? achieveClearListResponse { get; private set; }
    public GetCharacterProfileRespons? characterProfileRespons { get; private set; }
    public ChrStatResponsePacket? characterStatusResponse { get; private set; }
    public List<InventoryListResponsePacket.Bag>? inventoryItemList { get; private set; }

    public static int currentHomeFieldNo => NetManager.inst.homeFieldNo;
    public static int fixedHomeFieldNo => GlobalResources.instance.constData.homeFieldNo;
    public static int currentFieldNo => NetManager.inst.channelFieldNo;

    public MainTowerTransportElement[] transportElements =>
        [.. GlobalResources.instance.mainTowerTransportData.FindAllByShopNo(npcElement?.shopNos.ToArray() ?? [0])];

    /// <summary>Price of a journey in gold; free if an item opened the window.</summary>
    public int Fare(MainTowerTransportElement destination) => triggerItemUid == MainTowerTransportRequest.NoItem ? destination.price : 0;

    public static TransportData Create(SceneObject? owner) => (owner ?? new(nameof(TransportData))).Add<TransportData>();

    public static IEnumerator ChangeHomeField(Action<ServerApiResult> dest, int fieldNo)
    {
        yield return Morvik.ServerAPI.ChangeHomeField(dest, fieldNo, 0);
    }

    public IEnumerator QuestClear(Action<QuestClearListResponse?>? dest = null, bool isForceUpdate = false)
    {
        if (isForceUpdate || questClearListResponse is null)
            yield return Morvik.ServerAPI.QuestClearList(reply => questClearListResponse = reply);
        dest?.Invoke(questClearListResponse);
    }

    public IEnumerator AchieveClear(Action<AchieveClearListResponsePacket?>? dest = null, bool isForceUpdate = false)
    {
        if (isForceUpdate || achieveClearListResponse is null)
            yield return Morvik.ServerAPI.AchieveClearList(reply => achieveClearListResponse = reply);
        dest?.Invoke(achieveClearListResponse);
    }

    public IEnumerator CharacterProfile(Action<GetCharacterProfileRespons?>? dest = null, bool isForceUpdate = false)
    {
        if (isForceUpdate || characterProfileRespons is null)
            yield return Morvik.ServerAPI.CharacterProfile(reply => characterProfileRespons = reply, PlayerController.inst.playerNo);
        dest?.Invoke(characterProfileRespons);
    }

    /// <summary>Asks the server for the player's status. The answer also updates the status shown on the main screen.</summary>
    public IEnumerator CharacterStatus(Action<ChrStatResponsePacket?>? dest = null, bool isForceUpdate = false)
    {
        if (isForceUpdate || characterStatusResponse is null)
            yield return Morvik.ServerAPI.CharacterStatus(reply => characterStatusResponse = reply);
        dest?.Invoke(characterStatusResponse);
    }

    /// <summary>Loads everything that the pages need, one request after the other.</summary>
    public IEnumerator Fetch(bool isForceUpdate)
    {
        yield return QuestClear(null, isForceUpdate);
        yield return AchieveClear(null, isForceUpdate);
        yield return CharacterProfile(null, isForceUpdate);
        yield return CharacterStatus(null, isForceUpdate);
    }

    /// <summary>Items in the bag, followed by those in storage.</summary>
    public IEnumerator InventoryItemList(Action<List<InventoryListResponsePacket.Bag>> dest, bool isForceUpdate = false)
    {
        if (isForceUpdate || inventoryItemList is null)
        {
            inventoryItemList = [];
            var items = inventoryItemList;
            yield return CommonApi.GetInventoryItemListStart(reply => items.AddRange(reply.inBag));
            yield return CommonApi.ListupGarageStart((garage, _) => items.AddRange(garage));
        }
        dest(inventoryItemList);
    }
}
