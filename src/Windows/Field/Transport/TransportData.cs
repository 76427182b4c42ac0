using System.Collections;

namespace GELM.Transport;

/// <summary>What the pages of a transporter share while it is open.</summary>
public sealed class TransportData : Component
{
    public NPCElement? npcElement;

    /// <summary>The item of the bag that opened it.</summary>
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

    /// <summary>The money for a journey; the item pays for all of it.</summary>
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

    /// <summary>The own player's status follows the reply by itself.</summary>
    public IEnumerator CharacterStatus(Action<ChrStatResponsePacket?>? dest = null, bool isForceUpdate = false)
    {
        if (isForceUpdate || characterStatusResponse is null)
            yield return Morvik.ServerAPI.CharacterStatus(reply => characterStatusResponse = reply);
        dest?.Invoke(characterStatusResponse);
    }

    /// <summary>All that the windows look at, one after the other.</summary>
    public IEnumerator Fetch(bool isForceUpdate)
    {
        yield return QuestClear(null, isForceUpdate);
        yield return AchieveClear(null, isForceUpdate);
        yield return CharacterProfile(null, isForceUpdate);
        yield return CharacterStatus(null, isForceUpdate);
    }

    /// <summary>What lies in the bag, then what lies in the garage.</summary>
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
