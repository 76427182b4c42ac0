using System.Collections;

namespace GELM.IntegrateEquip;

// Temporary buffs on individual items.
public partial class EquipData
{
    public EnableItemSpecialBuffResponsePacket? specialBuffResponse { get; set; }
    public EquipBuffListResponsePacket? buffExListResponse { get; set; }
    public Stopwatch specialBuffPassTime { get; } = new();
    public Stopwatch buffExPassTime { get; } = new();
    public long specialBuffPassSeconds => specialBuffPassTime.ElapsedMilliseconds / 1000;
    public int buffExPassSeconds => (int)(buffExPassTime.ElapsedMilliseconds / 1000);

    /// <summary>
    /// Calls back with the remaining seconds of an item's special buff, measured from the time of the request; 0 if the item has none.
    /// </summary>
    public IEnumerator SpecialBuff(Action<long>? callback, long uid, bool isForce = false) =>
        Load(() => specialBuffResponse, () => NetManager.inst.ExchangePacket<EnableItemSpecialBuffResponsePacket>(reply =>
        {
            specialBuffResponse = reply;
            specialBuffPassTime.Restart();
        }, new EnableItemSpecialBuffRequestPacket()),
        reply => callback?.Invoke(reply.infoList?.FirstOrDefault(info => info.itemUid == uid).remainingTime ?? 0), isForce);

    public IEnumerator BuffEx(Action<BuffExInfo[]>? callback = null, bool isForce = false) =>
        Load(() => buffExListResponse, () => NetManager.inst.ExchangePacket<EquipBuffListResponsePacket>(reply =>
        {
            buffExListResponse = reply;
            buffExPassTime.Restart();
        }, new EquipBuffListRequestPacket()), reply => callback?.Invoke(reply.BuffEx ?? []), isForce);

    public IEnumerator BuffEx(Action<BuffExInfo?> callback, long uid, bool isForce = false) => BuffEx(infos => callback(BuffEx(infos, uid)), isForce);

    /// <summary>Buff that raises an item's element; null if the element is at level 1.</summary>
    public BuffExInfo? BuffEx(BuffExInfo[] infos, long uid)
    {
        var at = Array.FindIndex(infos, info => info.target_item_uid == uid);
        return at >= 0 && CommonUtilBase.GetElementLevel(CommonUtilBase.GetElementTypeByBuff(infos[at].id)) > 1 ? infos[at] : null;
    }
}
